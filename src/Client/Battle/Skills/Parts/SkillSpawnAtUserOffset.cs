namespace Game;

/// <summary>Places the skill at an offset from the user.</summary>
public class SkillSpawnAtUserOffset : SkillBaseAssist
{
    /// <summary>In the user's own axes.</summary>
    public Vector3 offset;

    protected override void OnCreated() => skillBase.doSkillSpawned += HandleOnSkillSpawned;

    void HandleOnSkillSpawned()
    {
        Place.Position = user.transform.Position + user.transform.Rotation * offset;
        if (Place != skillBase.Place)
            skillBase.Shown.TakeAlong(Place);
    }
}
