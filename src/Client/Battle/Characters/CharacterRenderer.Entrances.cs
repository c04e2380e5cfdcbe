namespace Game;

/// <summary>How a fighter comes to where he fights.</summary>
public partial class CharacterRenderer
{
    Entrance? entrance;

    /// <summary>Whether he fights already, but can't be seen.</summary>
    internal bool IsUnseen => Shown && !Shown!.Object.Active;

    /// <summary>Whether he is still on his way to where he fights.</summary>
    internal bool Enters => entrance is { IsOver: false };

    /// <inheritdoc cref="Entrance.Left"/>
    internal float EntersFor => entrance?.Left ?? 0;

    /// <inheritdoc cref="Entrance.LandBeforeJoy"/>
    internal void LandBeforeJoy() => entrance?.LandBeforeJoy();

    /// <summary>Shows him leaping up from where he stands.</summary>
    internal void LeapUp(float seconds, float height)
    {
        if (!BodyScale || Enters || FightShow.instance is { })
            return;
        entrance = new(characterHealth, BodyScale, Mark, seconds, height);
        entrance.Advance(0);
    }
}
