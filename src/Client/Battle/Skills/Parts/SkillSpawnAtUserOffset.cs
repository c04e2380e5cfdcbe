namespace Game;

/// <summary>Places the skill at an offset from the user.</summary>
public class SkillSpawnAtUserOffset : SkillBaseAssist
{
    /// <summary>In the user's own axes.</summary>
    public Vector3 offset;

    protected override void OnCreated() => skillBase.doSkillSpawned += HandleOnSkillSpawned;

    /// <summary>What is only seen of the skill begins where its user is seen.</summary>
    void HandleOnSkillSpawned()
    {
        var seen = Place == skillBase.Place ? default : (skillBase.SeenAt - skillBase.Place.Position) with { Y = 0 };
        Place.Position = user.transform.Position + seen + user.transform.Rotation * offset;
    }
}
