namespace Game;

/// <summary>Divides the fight of two teams into three acts, by how much the worse of them has lost: the light of the place turns with each.</summary>
public class TeamActs : Component
{
    /// <summary>The shares of its life that a team has lost when the second and the last act begin.</summary>
    const float Second = .36f, Last = .68f;

    /// <summary>The seconds in which the light turns, and half of those in which the sky clears again over the winners.</summary>
    const float Turning = 2.5f, Clearing = .7f;

    readonly Dictionary<CharacterUnion, float> whole = [];
    Gloom[] lights = [];
    float shown;

    /// <summary>The light of the act.</summary>
    internal Gloom? Light { get; private set; }

    /// <summary>The act that is on, from 0 to 2. None ever comes back, also if a team is healed.</summary>
    internal int Act { get; private set; }

    /// <summary>How far the light has turned, from 0 to 2.</summary>
    internal float Risen => shown;

    protected override void OnStarted()
    {
        var land = Object.Get<Field>()!;
        if ((land.Mood is var mood && mood ? mood : Mood.Find(land.Plan)) is var shining && shining)
            lights = shining.Acts;
    }

    protected override void OnLateFrame()
    {
        if (lights.Length == 0 || !GameManager.ins)
            return;
        if (!GameManager.ins.NotInBattle && !GameManager.ins.gameIsOver)
            Act = Math.Max(Act, Lost() is var lost && lost >= Last ? 2 : lost >= Second ? 1 : 0);
        if (Act == 0)
            return;
        var isWon = GameManager.ins.IsEnding || GameManager.ins.gameIsOver;
        var step = Time.Delta > 0 ? Time.RealDelta : 0;
        shown = Maths.MoveTowards(shown, isWon ? 0 : Act, step / (isWon ? Clearing : Turning));
        var share = Maths.Step(0, 1, shown <= 1 ? shown : shown - 1);
        var none = lights[0] with { Low = lights[0].Low.WithAlpha(0) };
        Light = shown <= 1 ? Gloom.Between(none, lights[0], share) : Gloom.Between(lights[0], lights[1], share);
    }

    /// <summary>The share of its life that the worse team has lost. The fallen are no longer among the others.</summary>
    float Lost()
    {
        var most = 0f;
        foreach (var (union, side) in CharacterManager.allCharacters)
        {
            var (life, full) = (0f, 0f);
            foreach (var fighter in side)
            {
                life += fighter.characterHealth.HP;
                full += fighter.characterHealth.HPMax;
            }
            whole[union] = full = Math.Max(full, whole.GetValueOrDefault(union));
            if (full > 0)
                most = Math.Max(most, 1 - life / full);
        }
        return most;
    }
}
