/*
 * Starts the gradient on the shared colour holder, and does nothing while no holder exists.
 */
namespace Game;

/// <summary>Tints the screen.</summary>
public class ScreenColorMultiEffect : SkillScreenEffect
{
    public Gradient gradient = new();
    public float time;

    protected override void Play()
    {
        if (QarnScreenColorMultiHolder.ins)
            QarnScreenColorMultiHolder.ins.StartAnim(time, gradient, -1);
    }
}
