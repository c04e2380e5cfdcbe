namespace Game;

/// <summary>The base of components that affect a whole group. They walk a copy of the list, so deaths don't disturb them.</summary>
public abstract class SkillAffectGroup : SkillBaseAssist
{
    readonly List<CharacterCom> group = [];

    /// <summary>Returns the registered characters of these sides, without destructible things.</summary>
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
