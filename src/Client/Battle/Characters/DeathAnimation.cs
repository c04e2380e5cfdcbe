namespace Game;

/// <summary>Throws a fighter back a little when it dies.</summary>
public class DeathAnimation : Component
{
    const float Duration = .15f, StepsPerSecond = 18;

    public float timer, time;

    /// <summary>A step, in the fighter's own axes.</summary>
    public Vector3 speed;
    public CharacterControl? Character;

    protected override void OnEnabled()
    {
        speed = Vector3.Forward * -.4f;
        if (!GameManager.ins.gameModeBase.IsQuiet)
            CameraShake.ShakeAll(2, Vector3.One * .5f, Vector3.One * .5f, .02f, 50, .5f);
    }

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer >= Duration)
            Active = false;
        else
            Place.Move(speed * (Time.Delta * StepsPerSecond));
    }
}
