namespace Engine;

/// <summary>Stands behind all that its camera draws after it: nothing that was drawn before can hide that.</summary>
public sealed class Curtain : Renderer
{
    internal override void Draw(Batch batch, Camera camera) => batch.Add(this);

    internal override void DrawItself(Camera camera, in Matrix viewProjection, in Target target) => target.Clear(ClearMode.Depth, default);
}
