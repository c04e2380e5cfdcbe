namespace Game;

/// <summary>He can do nothing for a while. Those who are above the skill's level may resist, except to critical hits.</summary>
public class SkillBuffFaint : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg faintTime;
    public string buffEffect = "faintEffect_yellow";
    public int IconId;
    public bool enableLevelControl;
    public SkillArg hitLevel, hitRate;

    /// <summary>What it is called.</summary>
    public FaintType faintType;
    public bool showHud = true;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandleOnSkillAffect;

    protected virtual void HandleOnSkillAffect(CharacterCom character)
    {
        if (IsImmuneToControl(character, "不被击晕") || enableLevelControl && !IsInReach(character, hitLevel, hitRate) && !skillBase.Critial)
            return;
        Faint(character);
        if (!showHud)
            return;
        if (faintType == FaintType.Bound)
            HUDText.SpawnBuff(character, "束缚");
        else
            HUDText.SpawnDeBuff(character, faintType switch { FaintType.Palsy => "麻痹", FaintType.Frighten => "震慑", _ => "晕眩" });
    }

    protected void Faint(CharacterCom character) =>
        BuffFaint.Faint(character, TimeFor(character) * GameFormula.CalcTough(character, true), buffEffect, IconId);

    protected virtual float TimeFor(CharacterCom character) => faintTime.Value(skillBase);
}
