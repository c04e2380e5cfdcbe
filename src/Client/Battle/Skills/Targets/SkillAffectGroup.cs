namespace Game;

/// <summary>For parts that affect many at once: those who were there when the walk began, whatever becomes of the registry.</summary>
public abstract class SkillAffectGroup : SkillBaseAssist
{
    readonly List<CharacterCom> group = [];

    /// <summary>All of these sides except things, the dead included.</summary>
    protected List<CharacterCom> Group(CharacterUnion sides)
    {
        group.Clear();
        foreach (var (side, characters) in CharacterManager.allCharacters)
            if (CharacterUtility.IsInUnion(side, sides))
                foreach (var character in characters)
                    if (!IsThing(character))
                        group.Add(character);
        return group;
    }
}
