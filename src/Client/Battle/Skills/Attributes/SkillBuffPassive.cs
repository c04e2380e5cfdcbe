/*
 * The skill's spawn event computes the change and starts an endless application on the user; the
 * despawn event removes it. Subclasses supply the base value and the buff to use.
 */
namespace Game;

/// <summary>Changes an attribute of the user for as long as the skill lasts.</summary>
public abstract class SkillBuffPassive : SkillBuffAssist
{
    public bool add;
    [TemplateName("percent")] public SkillArg pct;
    public SkillArg value;
    public string buffEffect = "";
    public int IconId;

    /// <summary>
    /// Identifies this skill's own application, so that despawning leaves those of other skills
    /// running.
    /// </summary>
    BuffOverlayInfo buffOverlayInfo;

    protected override void OnCreated()
    {
        skillBase.doSkillSpawned += skillBase_doSkillSpawned;
        skillBase.doSkillDespawn += skillBase_doSkillDespawn;
    }

    void skillBase_doSkillSpawned() => Begin(Change(OriginOf(user), add, pct, value));
    void skillBase_doSkillDespawn() => BuffOf(user.characterBuff).StopManual(buffOverlayInfo);

    /// <summary>
    /// Overrides must call this, or the despawn handler has no application to remove.
    /// </summary>
    protected virtual void Begin(float change) =>
        buffOverlayInfo = BuffOf(user.characterBuff).StartManual(change, buffEffect, IconId);

    protected abstract float OriginOf(CharacterCom c);
    protected abstract BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder);
}
