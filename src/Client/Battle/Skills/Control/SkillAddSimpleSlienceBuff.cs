namespace Game;

/// <summary>Silences the character, so that it can't cast skills.</summary>
public class SkillAddSimpleSlienceBuff : SkillAddSimpleBuff
{
    /// <summary>Chooses the word that is shown.</summary>
    public SlienceType Type;
    public int IconId;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (CantBeStopped(character, "不被沉默"))
            return;
        var seconds = time.Value(skillBase);
        Add<SimpleSilenceBuff>(character, seconds + ExtraTimeFor(character)).IconId = IconId;
        if (seconds > 0)
            HUDText.SpawnDeBuff(character, Type == SlienceType.Seal ? "封印" : "沉默");
    }

    protected virtual float ExtraTimeFor(CharacterCom character) => 0;
}
