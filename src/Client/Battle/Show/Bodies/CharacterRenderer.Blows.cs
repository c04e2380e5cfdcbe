namespace Game;

/// <summary>How a fighter strikes.</summary>
public partial class CharacterRenderer
{
    /// <summary>Whether he throws, shoots or conjures instead of striking with his weapon.</summary>
    internal bool Shoots => !characterAttack.AttackSlots[0].Shift;

    /// <summary>How far from him somebody has to stand so that the point of his weapon meets him.</summary>
    internal float Reach => Stature * (MainRenderer is Figure { Look.Hold: "pole" } ? 2.05f : MainRenderer is Figure { Look.Hold: "blade" or "heavy" } ? 1.85f : 1.2f);

    /// <summary>Whether none of his lesser shots is seen: one only looks at the blows that all watch, and at what the large ones throw.</summary>
    internal bool HidesShots => !IsEnlarged && characterState.IsCurrentState(CharacterFSM.State.Attack);

    /// <summary>Draws where his blow meets the other's outline.</summary>
    /// <param name="weight">How heavy it is, from 0 to 1.</param>
    internal void ShowLanding(CharacterRenderer target, float weight)
    {
        if (MainRenderer!.Object.Get<BlowWave>() is var wave && wave)
        {
            wave.Land(target.Chest, target.FlankTowards(this), isJoined: !Shoots, target.Stature, weight);
            Shine(target.Standing + target.FlankTowards(this) * 2, ((Figure)MainRenderer).StrokeColor);
            Scatter(wave, target);
        }
    }

    /// <summary>What each kind of blow scatters.</summary>
    static readonly Dictionary<string, SceneObject?> scattered = [];

    /// <summary>Lets fly off the other what the blow is made of: sparks of iron, drops, leaves or embers. Fire, ice and arrows also stay on him for a moment.</summary>
    void Scatter(BlowWave wave, CharacterRenderer target)
    {
        const float rising = .7f;
        var figure = (Figure)MainRenderer!;
        if (!GameManager.ins.IsShow || figure.Look!.Text("blow") is not { } kind)
            return;
        if (!scattered.TryGetValue(kind, out var effect))
            scattered[kind] = effect = UResources.Load<SceneObject>(Resources.Has($"effect/scatter-{kind}.xml") ? $"effect/scatter-{kind}" : "effect/scatter");
        var (at, way) = wave.Breaks;
        var flying = Pool.SpawnEffect(effect!, at, Quaternion.Looking(way.Normalized + Vector3.Up * rising));
        flying.Place.LocalScale = Vector3.One * Math.Min(target.Stature, Stature);
        var follower = flying.Get<SkillFollowTargetMountPointPos>()!;
        (follower.Target, follower.MpType, follower.Beside) = (target, MountPointType.Body, at - target.Chest.Position);
        ShownEffect.Paint(flying, figure.StrokeColor);
        ShownEffect.BringForward(flying);
    }

    /// <summary>Lets a blow light up the ground and all who are near.</summary>
    internal static SceneObject? Shine(Vector3 ground, Color color)
    {
        if (!shine || !GameManager.ins.IsShow)
            return null;
        var light = Pool.SpawnEffect(shine, ground);
        light.GetBelow<Flare>()!.Color = color;
        return light;
    }
}
