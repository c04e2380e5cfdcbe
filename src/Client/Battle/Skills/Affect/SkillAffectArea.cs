namespace Game;

/// <summary>For parts that affect whom they find around a place.</summary>
public abstract class SkillAffectArea : SkillBaseAssist
{
    /// <summary>Those who were there when it was looked last, whatever becomes of them.</summary>
    protected readonly List<CharacterCom> found = [];

    Dictionary<CharacterUnion, List<CharacterCom>> AffectCharacters = [];

    protected void FindAround(Vector3 centre, float radius)
    {
        CharacterManager.Ins.OverlapSphere(centre, radius, skillBase.skillInfo.affectUnion, ref AffectCharacters);
        Line();
    }

    /// <param name="angle">Half of it to each side.</param>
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
