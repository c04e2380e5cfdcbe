/*
 * Finds the particle set on the effect's root once the base class has provided the effect, and Set
 * passes play and stop on to it.
 */
namespace GameUI;

/// <summary>Particles on a widget that screens play and stop.</summary>
public class UIEffect_Particle_Load : UIEffect_LoadOnStart
{
    public UIEffect_Particle_Set? effectSet;

    protected override void OnStarted()
    {
        base.OnStarted();
        if (goEffect)
            effectSet = goEffect.Get<UIEffect_Particle_Set>();
    }

    public void Set(bool isShow)
    {
        // This happens for a stop too, and without a set it is all the call does.
        Object.Active = true;
        if (!effectSet)
            return;
        if (isShow)
            effectSet.PlayAll();
        else
            effectSet.StopAll();
    }
}
