namespace Game;

/// <summary>Throws a fighter back a little when it dies, and turns him so that he comes to lie across the picture.</summary>
public class DeathAnimation : Component
{
    const float Duration = .15f, StepsPerSecond = 18;

    /// <summary>The angles to the view, in degrees, between which the fallen shows his face and not his soles.</summary>
    const float LeastAcross = 60, MostAcross = 115;

    public float timer, time;

    /// <summary>A step, in the fighter's own axes.</summary>
    public Vector3 speed;
    public CharacterControl? Character;

    /// <summary>The same in the world, and how far he turns meanwhile.</summary>
    Vector3 way;
    float turn;

    protected override void OnEnabled()
    {
        speed = Vector3.Forward * -.4f;
        way = Place.Rotation * speed;
        if (Camera.Main is var camera && camera)
        {
            var facing = Maths.AngleBetween(camera.Place.Angles.Y, Place.Angles.Y);
            turn = MathF.CopySign(Math.Clamp(MathF.Abs(facing), LeastAcross, MostAcross), facing) - facing;
            way = WithinPicture(camera);
        }
        if (!GameManager.ins.gameModeBase.IsQuiet)
            CameraShake.ShakeAll(2, Vector3.One * .5f, Vector3.One * .5f, .02f, 50, .5f);
    }

    /// <summary>Who has no room to lie beside the others, in a narrow picture, is thrown before or behind them.</summary>
    Vector3 WithinPicture(Camera camera)
    {
        const float room = 2;
        var (right, ahead) = (camera.Place.Right, Vector3.Cross(camera.Place.Right, Vector3.Up));
        var seen = camera.Place.ToLocal(Place.Position);
        var edge = MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) * App.Width / App.Height * seen.Z;
        return edge - seen.X * MathF.Sign(Vector3.Dot(way, right)) > room ? way : ahead * MathF.CopySign(way.Length, Vector3.Dot(way, ahead));
    }

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer >= Duration)
        {
            Active = false;
            return;
        }
        var step = way * (Time.Delta * StepsPerSecond);
        if (Character && GameManager.ins.gameModeBase.KeepsFallenInside)
            Character.agent.Shift(step);
        else
            Place.Position += step;
        Place.Angles += new Vector3(0, turn * Time.Delta / Duration);
    }
}
