/*
 * Start files each buff application under its holder, and End later hands that same application to
 * StopManual. BuffOf must therefore return the same buff both times.
 */
namespace Game;

/// <summary>A halo that applies a stacking buff.</summary>
public abstract class SkillBuffOverlayHalo : SkillBuffHaloBase
{
    protected abstract BuffBaseOverlayWithEffect BuffOf(CharacterBuff holder);

    protected void Start(CharacterCom c, float value, string effect, object? userData = null) =>
        alreadyAffectBuff.Add(c.characterBuff, BuffOf(c.characterBuff).StartManual(value, effect, IconId, userData));

    protected override void End(CharacterBuff holder, BuffOverlayInfo? overlay) => BuffOf(holder).StopManual(overlay!);
}
