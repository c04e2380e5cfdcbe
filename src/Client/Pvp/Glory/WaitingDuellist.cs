namespace Game;

/// <summary>
/// One who watches the duels of his team from a cloud. His eyes follow them; he jumps for joy when his comrade strikes heavily, and ducks with closed eyes when
/// the other one does.
/// </summary>
public class WaitingDuellist : Component
{
    /// <summary>His size and that of his cloud, and how much darker he is than those who fight.</summary>
    static readonly float size = App.Television ? .7f : .6f;
    const float Cloud = .05f, Shade = .88f;

    /// <summary>The share of a life that a blow has to take for him to answer it, and for how many seconds he does.</summary>
    const float Heavy = .06f, Cheering = 1.48f, Startled = .55f;

    /// <summary>How high he jumps for joy, and for how many seconds each time.</summary>
    const float Jump = .22f, Jumping = .37f;

    /// <summary>The lag with which the cloud floats to another place in the picture, and how high and how fast it bobs.</summary>
    const float Lag = .5f, Bob = .05f, Bobbing = 1.3f;

    /// <summary>How high he shoots up on his cloud to leap onto the court from there, the seconds until he is out of sight, and for which he stays before.</summary>
    const float Leap = 3.2f, Leaping = .35f, Watching = .5f;

    /// <summary>From how far aside, beyond the picture's edge, a beaten one comes back on his cloud.</summary>
    const float Beside = 3;

    static readonly Sprite? cloud = Sprite.Find("cloud");
    static readonly AnimationClip duck = AnimationClip.Find("act", "duck")!;

    Figure figure = null!;
    AnimationClip stance = null!, joy = null!;

    /// <summary>Where it floats in the world, and as the view sees it. However that follows a blow, everybody stays in the picture.</summary>
    Vector3 at, seen, speed;
    bool isPlaced, isBeaten;
    float leaps = -1, comesFrom, height;

    /// <summary>The lives that his comrade and the other one had after the last blow that he answered, as shares, and until when he is glad about it or startled.</summary>
    float champions = 1, foes = 1;
    double gladUntil, startledUntil;
    Place? watched;

    /// <summary>The moment within the bobbing and the answer that is his own.</summary>
    float phase;

    internal static WaitingDuellist Create(HeroInfo hero)
    {
        var waiting = new SceneObject("Watches the duels").Add<WaitingDuellist>();
        var body = CharacterManager.Ins.Preloaded(hero.Data.Data.Prefab);
        var figure = waiting.figure = new SceneObject("Body", waiting.Place).Add<Figure>();
        (waiting.stance, waiting.joy) = (body.characterState.animator.ClipIn("stand")!, body.characterState.animator.ClipIn("show")!);
        if (body.characterRenderer.MainRenderer is Figure model)
            (figure.Look, figure.SharedMaterials) = (model.Look, model.SharedMaterials);
        (figure.FacesViewer, figure.ThrowsShadow, figure.Brightness) = (true, false, Shade);
        waiting.Place.LocalScale = Vector3.One * size;
        waiting.phase = RandomStream.Looks.Value;
        if (cloud)
        {
            var seat = new SceneObject("Cloud", waiting.Place);
            seat.Place.LocalScale = Vector3.One * Cloud;
            seat.Add<PotSprite>().Sprite = cloud;
        }
        return waiting;
    }

    /// <summary>Lets him float to a place.</summary>
    internal void Float(Place view, Vector3 place)
    {
        seen = isPlaced ? Maths.Smooth(seen, view.ToLocal(place), ref speed, Lag) : view.ToLocal(place) + new Vector3(comesFrom, 0, 0);
        isPlaced = true;
        at = view.ToWorld(seen);
        Place.Position = at + new Vector3(0, height);
    }

    internal void Follow(CharacterCom? champion, CharacterCom? foe)
    {
        if (!champion || !foe)
            return;
        watched = foe!.characterRenderer.MainRenderer!.Place;
        var way = (champion!.characterRenderer.Standing + foe.characterRenderer.Standing) / 2 - at;
        Place.Rotation = Quaternion.Looking(way with { Y = 0 });
        if (HasLost(foe, ref foes))
            CallLater(Cheer, phase * .3f);
        if (HasLost(champion, ref champions))
            (gladUntil, startledUntil) = (0, Time.Now + Startled * (.7f + phase * .6f)); // He may still cheer his comrade's own blow.
    }

    /// <summary>It is his turn to fight, as soon as all have seen his comrade fall.</summary>
    internal void Leave() => CallLater(() => leaps = 0, Watching);

    /// <summary>He has been beaten, and comes back on his cloud, tired.</summary>
    /// <param name="side">From which side of the picture: -1 left, 1 right.</param>
    internal void ComeBack(int side) => (comesFrom, isBeaten) = (Beside * side, true);

    static bool HasLost(CharacterCom fighter, ref float known)
    {
        var life = fighter.characterHealth.HP / fighter.characterHealth.HPMax;
        var isHeavy = life < known - Heavy;
        if (isHeavy || life > known)
            known = life;
        return isHeavy;
    }

    void Cheer()
    {
        if (Time.Now >= gladUntil && leaps < 0)
            (gladUntil, startledUntil) = (Time.Now + Cheering, 0);
    }

    protected override void OnLateFrame()
    {
        var (left, now) = ((float)(gladUntil - Time.Now), (float)Time.SinceScene);
        var jump = left > 0 ? Jump * MathF.Abs(MathF.Sin(left / Jumping * MathF.PI)) : 0;
        figure.Place.LocalPosition = new(0, jump);
        figure.Act((left > 0 ? new Acting(joy, Cheering - left) { Face = "joy" }
            : Time.Now < startledUntil ? new(duck, 0) { Face = "squeeze" }
            : new(stance, now + phase) { Face = isBeaten ? "worried" : "bright" }) with { Watched = watched, Weariness = isBeaten ? 1 : 0, IsInAir = jump > 0 }, Time.Delta);
        height = Bob * MathF.Sin(now * Bobbing + phase * 2 * MathF.PI);
        if (leaps >= 0)
        {
            leaps += Time.Delta;
            height += Leap * Maths.Clamp01(leaps / Leaping);
            if (leaps > Leaping)
                Object.Destroy();
        }
    }
}
