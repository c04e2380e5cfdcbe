namespace Game;

/// <summary>How a fighter strikes beside the pairs that all watch: from his place, so that one sees who strikes whom without losing those.</summary>
public partial class CharacterRenderer
{
    /// <summary>When anybody last threw something.</summary>
    static double thrownAt;

    /// <summary>At whom something of his flies now, and when it lands.</summary>
    (CharacterRenderer Target, double At)? thrown;

    /// <summary>Whether he strikes only from his place. What he throws then is seen instead of his shots.</summary>
    internal bool StrikesAside => LeadingBlow.Applies && GameModeGlory.Ins is null && !IsGiant && characterState.IsCurrentState(CharacterFSM.State.Attack);

    /// <summary>
    /// Throws something of his own kind at whom he strikes now, if nobody has just done so and it crosses nobody. Who stands within reach of his weapon answers at once,
    /// and who is in a leading pair is left to that.
    /// </summary>
    void StrikeAside(CharacterRenderer target)
    {
        const float apart = .25f;
        if (!StrikesAside || !target.IsGiant && LeadingBlow.Shows(target) || HighLightCamera.IsTaken || GameManager.ins.IsEnding || Math.Abs(Time.RealNow - thrownAt) < apart || MainRenderer!.Object.Get<Dart>() is not { } dart)
            return;
        var (chest, beside) = (target.Chest, target.FlankTowards(this));
        if (!Shoots && target.WayFrom(this).Length < Reach)
            thrown = (target, Time.RealNow);
        else if (FreeWay(dart.Hand, chest.Position + beside, target) is { } bend)
        {
            dart.Throw(chest, beside, bend);
            thrown = (target, Time.RealNow + Dart.Flight);
        }
        else
            return;
        thrownAt = Time.RealNow;
    }

    /// <summary>Lets whom he has thrown something at answer when it lands. A great skill is seen without all that.</summary>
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
    Vector3? FreeWay(Vector3 from, Vector3 to, CharacterRenderer target)
    {
        const float most = .2f;
        const int bends = 2, points = 10;
        var camera = Camera.Main;
        if (!camera)
            return null;
        var across = Vector3.Cross(camera!.Place.Forward, to - from); // Its length is that of the way, as the viewer sees it.
        if (across.Y < 0)
            across = -across;
        for (var i = 0; i <= 2 * bends; i++)
        {
            // First the straight way, then ever more bent ones. Upwards comes before downwards.
            var bend = across * (most * ((i + 1) / 2) / bends * (i % 2 == 0 ? -1 : 1));
            if (IsFree(bend))
                return bend;
        }
        return null;

        bool IsFree(Vector3 bend)
        {
            for (var i = 1; i < points; i++)
            {
                var at = HUDSpace.PointOnLayer(Dart.On(from, to, bend, i / (float)points));
                foreach (ref readonly var seen in SeenFighter.All)
                    if (seen.Fighter.characterRenderer is var body && body != this && body != target && (LeadingBlow.Shows(body) ? seen.Whole : seen.Head).Contains(at))
                        return false;
            }
            return true;
        }
    }
}
