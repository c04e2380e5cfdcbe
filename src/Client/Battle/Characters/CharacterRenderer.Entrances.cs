namespace Game;

/// <summary>How a fighter comes to where he fights.</summary>
public partial class CharacterRenderer
{
    Entrance? entrance;

    /// <summary>
    /// Shows him leaping onto the court from his side of a wide picture, or from above in a high one. He fights already, and lands when who has just fallen
    /// there is gone.
    /// </summary>
    /// <param name="unseen">For how many seconds he isn't seen yet.</param>
    internal void LeapIn(float unseen)
    {
        const float seconds = .45f;
        Enter(unseen + seconds, height: .8f, unseen: unseen);
    }

    /// <summary>Whether he fights already, but can't be seen.</summary>
    internal bool IsUnseen => entrance is { IsSeen: false };

    /// <summary>Whether he comes from beyond the picture or from above, and hasn't landed yet.</summary>
    internal bool LeapsFromSide => entrance is { IsOver: false, IsFromSide: true };

    /// <summary>Whether he is still on his way to where he fights.</summary>
    internal bool Enters => entrance is { IsOver: false };

    /// <inheritdoc cref="Entrance.Left"/>
    internal float EntersFor => entrance?.Left ?? 0;

    /// <inheritdoc cref="Entrance.LandBeforeJoy"/>
    internal void LandBeforeJoy() => entrance?.LandBeforeJoy();

    /// <summary>Whether he fights beside the picture, or comes from there (<see cref="BossCourt"/>).</summary>
    internal bool StaysOutside { get; set; }

    internal void RunIn(float seconds) => Enter(seconds, height: 0);

    /// <summary>Shows him leaping up from where he stands.</summary>
    internal void LeapUp(float seconds, float height) => Enter(seconds, height, isOnSpot: true);

    void Enter(float duration, float height, bool isOnSpot = false, float unseen = 0)
    {
        if (!BodyScale || Enters)
            return;
        entrance = new(characterHealth, BodyScale, Mark, duration, height, isOnSpot, unseen);
        entrance.Advance(0);
    }
}
