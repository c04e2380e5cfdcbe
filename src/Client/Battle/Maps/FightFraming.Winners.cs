namespace Game;

/// <summary>The last picture of a fight.</summary>
public partial class FightFraming
{
    /// <summary>How steeply the view looks down on winners, how far it goes round them, in degrees, and its lag.</summary>
    static (float Pitch, float Round) ToWinners => App.Television ? (20, 14) : (27, 4);

    /// <summary>How far it goes round them in a high picture to show the giant behind them whom they have beaten.</summary>
    const float RoundToGiant = 38;

    /// <summary>The room below them. The place rises above them, and no empty floor lies there.</summary>
    const float BelowWinners = .07f;

    /// <summary>The least distance from them, and that from which the first of them is seen before the view goes back to all, for a fighter of normal height.</summary>
    const float WinnersDistance = 4, VictorDistance = 4.8f;

    /// <summary>Where the first of them stands in that picture, in shares from its lower left corner.</summary>
    static Vector2 VictorAt => new(.5f, App.Television ? .12f : .24f);

    /// <summary>How far the view lags behind while it goes back, and while it goes round them, in seconds.</summary>
    const float BackLag = .7f, RoundLag = .5f;

    /// <summary>
    /// The pitch from which a wide picture shows a giant over their heads. It is so flat that all that he wears on his head is seen, too.
    /// </summary>
    const float PitchToGiant = 15;

    /// <summary>The room below winners who have a giant behind them.</summary>
    static float BelowWithGiant => App.Television ? .035f : .06f;

    /// <summary>In a wide picture a single winner would hide him. He is seen so many degrees aside, to the right (1) or the left (-1).</summary>
    const float BesideGiant = 26;
    int besideGiant;

    /// <summary>Who is shown after the last blow, and who of them has struck it.</summary>
    readonly List<CharacterCom> winners = [];
    CharacterCom? victor;
    float round, roundSpeed, roundWinners;

    /// <summary>Whom the last blow has felled.</summary>
    DeathAnimation? beaten;

    internal static bool ShowsWinners => instance && instance.winners.Count > 0;

    internal static CharacterRenderer? Victor => instance && instance.victor ? instance.victor!.characterRenderer : null;

    /// <summary>Cuts to whoever has decided the fight, and goes back to all who have won, who stand together already.</summary>
    internal static void ShowWinners(IEnumerable<CharacterCom> fighters, CharacterCom? first)
    {
        if (!instance)
            return;
        instance.winners.Clear();
        instance.winners.AddRange(fighters);
        instance.victor = first;
        instance.beaten = DeathAnimation.All.Find(static body => body.Character!.characterRenderer.FallsLast) is var last && last ? last : DeathAnimation.All.LastOrDefault();
        instance.besideGiant = 0;
        instance.roundWinners = instance.RoundWinners(instance.Place.Angles.Y);
        // On the way to their places they would hide one another, so the picture cuts to all standing there.
        (instance.round, instance.roundSpeed) = (instance.roundWinners, 0);
        foreach (var winner in instance.winners)
            winner.characterRenderer.HasRoom = false;
        foreach (var body in DeathAnimation.All)
            if (body != GiantBehind)
                body.Character!.characterRenderer.Fade(0); // He would still be seen for a frame.
        Cut();
    }

    /// <summary>Shows this frame anew, because the winners have just been given their places.</summary>
    internal static void FrameAnew()
    {
        if (!instance)
            return;
        instance.ReturnPose();
        Cut();
        instance.OnLateFrame();
    }

    /// <summary>The way in which winners look at the viewer, once the view has gone round them.</summary>
    internal static Vector3 FromWinnersTo(Camera camera) =>
        Quaternion.FromAngles(0, instance ? instance.roundWinners - ToWinners.Round : 0, 0) * -camera.Place.Forward;

    /// <summary>The giant whom the winners have beaten. He kneels behind them until he bursts, and his place stays free.</summary>
    internal static DeathAnimation? GiantBehind =>
        instance && instance.winners.Count > 0 && instance.beaten is var body && body && body.Object.Active && body.IsGiant ? body : null;

    /// <param name="yaw">From where the view would go round them.</param>
    float RoundWinners(float yaw)
    {
        if (!beaten || !beaten.IsGiant || App.Television && winners.Count > 1) // They come before him there.
            return ToWinners.Round;
        var middle = Vector3.Zero;
        foreach (var winner in winners)
            middle += winner.characterRenderer.Standing / winners.Count;
        var way = beaten.Bed - middle;
        var aside = Maths.AngleBetween(yaw, MathF.Atan2(way.X, way.Z) / Maths.ToRadians);
        if (App.Television && winners.Count == 1)
        {
            if (besideGiant == 0)
                besideGiant = aside < 0 ? -1 : 1;
            aside -= besideGiant * BesideGiant;
        }
        return MathF.Abs(aside) < 90 ? Math.Clamp(aside, -RoundToGiant, RoundToGiant) : ToWinners.Round;
    }
}
