/*
 * On being disabled, switches off the listed objects and lets the listed emitters emit again,
 * ready for the next showing.
 */
namespace Game;

/// <summary>Resets a chest's effect for reuse.</summary>
public class ResetConqBoxEffect : Component
{
    public SceneObject[] NeedDisable = [];
    public Particles[] NeedEnableEmitter = [];

    protected override void OnDisabled()
    {
        foreach (var part in NeedDisable)
            part.Active = false;
        foreach (var particles in NeedEnableEmitter)
            particles.Emits = true;
    }
}
