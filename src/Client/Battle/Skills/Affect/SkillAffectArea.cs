namespace Game;

/// <summary>The base of components that affect the characters in an area.</summary>
public abstract class SkillAffectArea : SkillBaseAssist
{
    /// <summary>The result of the last search. It is a copy, so deaths don't change it.</summary>
    protected readonly List<CharacterCom> found = [];

    Dictionary<CharacterUnion, List<CharacterCom>> AffectCharacters = [];

    protected void FindAround(Vector3 centre, float radius)
    {
        CharacterManager.Ins.OverlapSphere(centre, radius, skillBase.skillInfo.affectUnion, ref AffectCharacters);
        Line();
    }

    /// <param name="angle">The full opening angle.</param>
    protected void FindBefore(CharacterCom character, float radius, float angle)
    {
        CharacterManager.Ins.OverlapSector(character.transform, radius, angle, skillBase.skillInfo.affectUnion, ref AffectCharacters);
        Line();
    }

    void Line()
    {
        found.Clear();
        foreach (var side in AffectCharacters.Values)
            found.AddRange(side);
    }
}
