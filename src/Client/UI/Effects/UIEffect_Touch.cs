/*
 * Moves one particle system to the pointer at each press and restarts it there. OnFrame first
 * brings the time-scale helper in line with the game's speed, then handles the press. The current
 * instance is reachable through Ins.
 */
using Game;

namespace GameUI;

/// <summary>A spark where the player taps. It is off on slow machines.</summary>
public class UIEffect_Touch : Component
{
    public static UIEffect_Touch? Ins { get; private set; }

    public Particles particle;
    public ParticleIgnoreTimeScale ignore;

    bool isShow;

    public bool IsShow { set => isShow = value; }

    protected override void OnCreated() => Ins = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Ins, this))
            Ins = null;
    }

    /// <summary>
    /// Starting overwrites what IsShow was set to before.
    /// </summary>
    protected override void OnStarted() => isShow = DeviceLevel.Score > 60;

    protected override void OnFrame()
    {
        if (!isShow)
            return;
        // The helper is active only while the time scale differs from 1.
        if (ignore.Active != (Time.Scale != 1))
        {
            ignore.Active = !ignore.Active;
            // Particles still paused when the helper goes off are set playing again.
            if (!ignore.Active && particle.Paused)
                particle.Play();
        }
        if (!Input.PointerPressed)
            return;
        var at = MainUICamera.instance.UICamera.ScreenToWorld(new(Input.Pointer.X, Input.Pointer.Y));
        particle.Place.Position = new(at.X, at.Y);
        // Stopping first lets a quick second tap start the spark anew.
        particle.Stop();
        particle.Play();
    }
}
