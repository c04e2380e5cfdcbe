/*
 * Copies one target into each ray of Lines, on enabling if Target is already set, or whenever
 * SetTarget is called with another.
 */
namespace Game;

/// <summary>Aims rays at one target.</summary>
public class LineRendererTarget : Component
{
    public SceneObject? Target;
    public LineRendererCtrl[] Lines = [];

    protected override void OnEnabled()
    {
        if (Target)
            SetTarget(Target);
    }

    public void SetTarget(SceneObject target)
    {
        Target = target;
        foreach (var line in Lines)
            line.Target = target;
    }
}
