namespace GameUI;

/// <summary>A card on the gallery's ring: it always faces the viewer, and those at the back are smaller and lie behind.</summary>
public sealed class GalleryCard : RotateItem
{
    public Image Portrait { get; set; }

    Canvas canvas = null!;

    protected override void OnCreated() => canvas = Object.Get<Canvas>()!;

    protected override void OnLateFrame()
    {
        Place.Rotation = Quaternion.Identity;
        var near = posZ + Center!.Position.Z / Vector3.Distance(Place.Position, Center.Position);
        Place.LocalScale = Vector3.One * (.8f + .2f * near);
        var light = .7f + .3f * near;
        Portrait.Color = new(light, light, light);
        canvas.Order = 100 + (int)(near * 50);
    }
}
