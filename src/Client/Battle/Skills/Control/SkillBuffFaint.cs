/*
 * Handles the skill's affect event in two stages: checks that may reject the faint, then the faint
 * itself and its word. Resistance by level is tested only with enableLevelControl. The duration is
 * scaled by toughness before it reaches BuffFaint.
 */
namespace Game;

/// <summary>Makes the character faint. One above the skill's level may resist, unless the hit is critical.</summary>
public class SkillBuffFaint : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    [TemplateName("time")] public SkillArg faintTime;
    public string buffEffect = "faintEffect_yellow";
    public int IconId;
    public bool enableLevelControl;
    public SkillArg hitLevel, hitRate;

    /// <summary>Chooses the word that is shown.</summary>
    public FaintType faintType;
    public bool showHud = true;

    protected override void OnCreated() => skillBase.doSkillAffectDic[affectIndex] += HandleOnSkillAffect;

    protected virtual void HandleOnSkillAffect(CharacterCom character)
    {
        // CantBeStopped rejects the faint even on a critical hit; a critical hit overrides only
        // the level check.
        if (CantBeStopped(character, "不被击晕") || enableLevelControl && !IsInReach(character, hitLevel, hitRate) && !skillBase.Critial)
            return;
        ExplainDelay(character);
        Faint(character);
        if (!showHud)
            return;
        if (faintType == FaintType.Bound)
            HUDText.SpawnBuff(character, "束缚");
        else
            HUDText.SpawnDeBuff(character, faintType switch { FaintType.Palsy => "麻痹", FaintType.Frighten => "震慑", _ => "晕眩" });
    }

    /// <summary>
    /// A time of 4 with a toughness factor of 0.75 gives a faint of 3. Subclasses change the
    /// unscaled time through TimeFor.
    /// </summary>
    protected void Faint(CharacterCom character) =>
        BuffFaint.Faint(character, TimeFor(character) * GameFormula.CalcTough(character, true), buffEffect, IconId);

    protected virtual float TimeFor(CharacterCom character) => faintTime.Value(skillBase);
}
