namespace Game;

/// <summary>Makes the character dash to a place. <see cref="CharacterControl"/> performs the movement.</summary>
public class BuffSprint : BuffBase
{
    const float Arrived = 1;

    /// <summary>Where the dash ends.</summary>
    public Vector3 wallPos;

    /// <summary>In units per second.</summary>
    public float speed;
    public Vector3 direction;

    public static void Sprint(CharacterCom character, float speed, Vector3 dir, Vector3 targetPos, float time, int iconId)
    {
        var buff = character.characterBuff.buffSprint;
        if (buff.Start(time, iconId))
            buff.ShowIcon(time, iconId);
        (buff.speed, buff.direction, buff.wallPos) = (speed, dir, targetPos);
    }

    public override void FrameTick()
    {
        if (!isAffect)
            return;
        if (Vector3.Distance(character.transform.Position, wallPos) < Arrived)
        {
            Stop();
            return;
        }
        timer += Time.Delta;
        if (timer > time)
            Stop();
    }
}
