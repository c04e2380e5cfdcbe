namespace Game;

/// <summary>Follows a node from a fixed offset and angle, by a fixed step each frame.</summary>
public abstract class PvpCamera<T> : Singleton<T> where T : PvpCamera<T>
{
    public Place? target;
    /// <summary>The followed node takes this character's depth.</summary>
    public CharacterCom? CharacterTarget;
    public Vector3 OffsetPos;
    public Vector3 CameraAngle;
    /// <summary>The largest move in a frame.</summary>
    public float smoothMoveSpeed = .5f;
    /// <summary>The camera rests while it is this near to the node.</summary>
    public float MinMoveDistance = 1;

    /// <param name="islerp">False makes the camera jump there.</param>
    public void SetTarget(Place? target, bool islerp)
    {
        this.target = target;
        if (!islerp && target)
            Place.Position = target.Position + OffsetPos;
    }

    public void SetCharacterTarget(CharacterCom? characterCom, bool islerp)
    {
        CharacterTarget = characterCom;
        if (!islerp && characterCom)
            Place.Position = characterCom.transform.Position + OffsetPos;
    }

    /// <summary>Sets both targets. Null leaves the camera where it is.</summary>
    public void Follow(CharacterCom? character, bool islerp)
    {
        SetCharacterTarget(character, islerp);
        SetTarget(character ? character.transform : null, islerp);
    }

    protected override void OnLateFrame()
    {
        if (!target)
            return;
        if (CharacterTarget && CharacterTarget.transform != target)
            target.Position = target.Position with { Z = CharacterTarget.transform.Position.Z };
        if ((Place.Position - target.Position).LengthSquared <= MinMoveDistance * MinMoveDistance)
            return;
        Place.Position = Maths.MoveTowards(Place.Position, target.Position + OffsetPos, smoothMoveSpeed);
        Place.Angles = CameraAngle;
    }
}
