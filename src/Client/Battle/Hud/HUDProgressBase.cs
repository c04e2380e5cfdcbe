namespace Game;

/// <summary>A fighter's life as a bar over its head.</summary>
public class HUDProgressBase : Component
{
    public static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(.27f, .729412f, 1);

    /// <summary>As wide as its scale says when the fighter has all its life.</summary>
    public PotSprite fill;

    /// <summary>Above the head.</summary>
    public float gap = .25f;

    CharacterHealth owner = null!;
    Place head = null!;
    float width;

    protected override void OnCreated() => width = fill.Place.LocalScale.X;

    public void Follow(CharacterHealth owner)
    {
        this.owner = owner;
        head = owner.characterSkill.mountPointsDic[MountPointType.Head];
    }

    public virtual void ChangeProgressColor(Color color) => fill.Color = color;

    protected override void OnLateFrame()
    {
        if (!owner.isAlive)
        {
            Object.Active = false;
            return;
        }
        var share = owner.HPMax > 0 ? Math.Clamp(owner.HP / owner.HPMax, 0, 1) : 0;
        fill.Place.LocalScale = fill.Place.LocalScale with { X = width * share };
        fill.Place.LocalPosition = fill.Place.LocalPosition with { X = width * (share - 1) / 2 };
        Place.Position = head.Position + new Vector3(0, gap);
        if (QarnCamera.Instance)
            Place.Rotation = QarnCamera.Instance.Place.Rotation;
    }
}
