namespace Game;

/// <summary>He can cast nothing.</summary>
public class SkillAddSimpleSlienceBuff : SkillAddSimpleBuff
{
    /// <summary>What it is called.</summary>
    public SlienceType Type;
    public int IconId;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (IsImmuneToControl(character, "不被沉默"))
            return;
        var seconds = time.Value(skillBase);
        Add<SimpleSilenceBuff>(character, seconds + ExtraTimeFor(character)).IconId = IconId;
        if (seconds > 0)
            HUDText.SpawnDeBuff(character, Type == SlienceType.Seal ? "封印" : "沉默");
    }

    protected virtual float ExtraTimeFor(CharacterCom character) => 0;
}
