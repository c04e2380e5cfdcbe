namespace Game;

/// <summary>Makes the character faint, without a chance to resist, if <see cref="Arg"/> equals <see cref="ValueToFaint"/>.</summary>
public class SkillBuffFaintBySkillArg : SkillBuffFaint
{
    public SkillArg Arg;
    [TemplateName("argValue")] public float ValueToFaint;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (IsImmuneToControl(character, "不被击晕") || !IsEqual(Arg, ValueToFaint))
            return;
        Faint(character);
        if (showHud && faintType is FaintType.Faint or FaintType.Palsy)
            HUDText.SpawnDeBuff(character, faintType == FaintType.Faint ? "晕眩" : "麻痹");
    }
}
