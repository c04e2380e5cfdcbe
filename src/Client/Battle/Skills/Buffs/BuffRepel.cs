namespace Game;

/// <summary>Knocks the character back, along the ground or through the air. <see cref="CharacterControl"/> performs the movement.</summary>
public class BuffRepel : BuffBase
{
    public Vector3 direction;

    /// <summary>In units per second.</summary>
    public float speed;

    /// <summary>Whether the character flies. The next fields describe the arc.</summary>
    public bool Fly;
    public float gravity, v, height;

    /// <summary>The character's height when the knock-back began.</summary>
    public float originY;

    /// <summary>Sets the arc of the next knock-back.</summary>
    public static void Init(CharacterCom character, bool Fly, float height, float time)
    {
        var buff = character.characterBuff.buffRepel;
        var half = time * .5f;
        (buff.Fly, buff.height) = (Fly, height);
        buff.gravity = 2 * (-height / (half * half));
        buff.v = (height - half * half * buff.gravity * .5f) / half;
    }

    public static void Repel(CharacterCom character, float time, float speed, Vector3 dir, int iconId)
    {
        var buff = character.characterBuff.buffRepel;
        if (buff.isAffect)
            return;
        character.characterState.DoRepelEnd = buff.OnRepelLeave;
        if (buff.Start(time, iconId))
            buff.ShowIcon(time, iconId);
        (buff.speed, buff.direction, buff.originY) = (speed, dir, character.transform.Position.Y);
        character.characterState.fsm.processEvent(CharacterFSM.Event.Repel, null);
    }

    void OnRepelLeave() => character.characterState.ProcessEvent(CharacterFSM.Event.Repel_over);

    public override void LateUpdateWhenAffect()
    {
        if (!Fly)
            return;
        var t = timer < time * .5f ? timer : time - timer;
        character.transform.SetPositionY(v * t + gravity * .5f * t * t + originY);
    }

    public override void OnBuffStop()
    {
        if (isAffect && Fly)
            character.transform.SetPositionY(originY);
        Fly = false;
        base.OnBuffStop();
    }
}
