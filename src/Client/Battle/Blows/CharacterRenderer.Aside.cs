namespace Game;

/// <summary>How a fighter strikes beside the pairs that all watch: from his place, so that one sees who strikes whom without losing those.</summary>
public partial class CharacterRenderer
{
    /// <summary>When anybody last threw something.</summary>
    static double thrownAt;

    /// <summary>At whom something of his flies now, and when it lands.</summary>
    (CharacterRenderer Target, double At)? thrown;

    /// <summary>Whether he strikes only from his place.</summary>
    bool StrikesAside => LeadingBlow.Applies && !IsGiant && characterState.IsCurrentState(CharacterFSM.State.Attack);

    /// <summary>
    /// Whether none of his lesser shots is seen: instead of them he throws something, and those of a great demon would fly about as nobody's, because one only looks
    /// at how his whole body strikes.
    /// </summary>
    internal bool HidesShots => IsGiant ? !IsWatched : StrikesAside;

    /// <summary>
    /// Throws something of his own kind at whom he strikes now, if nobody has just done so. Who is in a leading pair is left to that, and what would cross others
    /// isn't thrown: then it flies at the next foe for whom that isn't so.
    /// </summary>
    void StrikeAside(CharacterRenderer target)
    {
        const float stretches = 6, outside = 1.3f, belowFace = .14f, apart = .45f;
        if (!StrikesAside || HighLightCamera.IsTaken || GameManager.ins.IsEnding || Math.Abs(Time.RealNow - thrownAt) < apart || MainRenderer is not Figure figure)
            return;
        var dart = figure.Object.Get<Dart>()!;
        var nearest = float.PositiveInfinity;
        foreach (ref readonly var seen in SeenFighter.All)
        {
            var foe = seen.Fighter.characterRenderer;
            var far = foe == target ? 0 : foe.WayFrom(this).Length;
            if (foe.IsOurs == IsOurs || far >= nearest || !foe.characterHealth.isAlive || !foe.MayBeStruck || !foe.IsGiant && LeadingBlow.Shows(foe))
                continue;
            var (chest, beside) = (foe.Chest, foe.FlankTowards(this) * outside - Vector3.Up * (belowFace * foe.Stature));
            if (FreeWay(dart.Hand, chest.Position + beside) is not { } bend)
                continue;
            dart.Throw(chest, beside, bend);
            (nearest, thrown) = (far, (foe, Time.RealNow + Dart.Flight));
        }
        if (float.IsInfinity(nearest))
            return;
        thrownAt = Time.RealNow;
        figure.Hold(Dart.Flight, stretches);
        Feel("stern", Dart.Flight);
    }

    /// <summary>Lets whom he has thrown something at stagger when it lands. A great skill is seen without all that.</summary>
    void FollowThrown()
    {
        if (thrown is not { } flying)
            return;
        if (HighLightCamera.IsTaken || GameManager.ins.IsEnding)
            MainRenderer!.Object.Get<Dart>()!.Recall();
        else if (Time.RealNow < flying.At)
            return;
        else if (flying.Target && flying.Target.characterHealth.isAlive)
            flying.Target.Answer(this, flying.Target.characterHealth.HitWeight);
        thrown = null;
    }

    /// <summary>How far the way of something has to bend so that it crosses no head in the picture, nor the bodies of the pairs that all watch. Null if it can't.</summary>
    Vector3? FreeWay(Vector3 from, Vector3 to)
    {
        const float most = .3f;
        const int bends = 3, points = 10;
        var camera = Camera.Main;
        if (!camera)
            return null;
        var across = Vector3.Cross(camera!.Place.Forward, to - from); // Its length is that of the way, as the viewer sees it.
        if (across.Y < 0)
            across = -across;
        for (var i = 0; i <= 2 * bends; i += App.Television && i > 0 ? 2 : 1)
        {
            // First the straight way, then ever more bent ones. In a wide picture they only lead upwards, as there is no room below.
            var bend = across * (most * ((i + 1) / 2) / bends * (i % 2 == 0 ? -1 : 1));
            if (IsFree(bend))
                return bend;
        }
        return null;

        bool IsFree(Vector3 bend)
        {
            var way = new ThrownThing(from, to, bend);
            for (var i = 1; i < points; i++)
            {
                var at = HUDSpace.PointOnLayer(way.At(i / (float)points));
                foreach (ref readonly var seen in SeenFighter.All)
                    if (seen.Fighter.characterRenderer is var body && body != this && (LeadingBlow.Shows(body) ? seen.Whole : seen.Head).Contains(at))
                        return false;
            }
            return true;
        }
    }
}
