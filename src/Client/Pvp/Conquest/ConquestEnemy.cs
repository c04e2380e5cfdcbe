namespace GameClient;

/// <summary>The player who defends a stage, with the wounds that their team has taken there.</summary>
public class ConquestEnemy : PvpEnemy
{
    const int DefaultSlots = 6;

    /// <summary>The lost share of life for each slot of the team: 0 is untouched, 1 is dead.</summary>
    public List<float> Damage = [];

    public override void InitInfo(JObject json)
    {
        base.InitInfo(json);
        Damage = json["Damage"] is JArray shares ? shares.ToList(share => share.OptFloat(0)) : [.. new float[DefaultSlots]];
    }

    public void SetDamage(float damage)
    {
        for (var slot = 0; slot < Damage.Count; slot++)
            Damage[slot] = damage;
    }

    public void SetDamage(int heroID, float dam)
    {
        if (SlotOf(heroID) is { } slot)
            Damage[slot] = dam;
    }

    public float GetDamage(int heroID) => SlotOf(heroID) is { } slot ? Damage[slot] : 0;

    int? SlotOf(int heroID) => Team?.Heros.FindIndex(hero => hero?.Data.ID == heroID) is >= 0 and var slot && slot < Damage.Count ? slot : null;

    /// <summary>Returns [hero id, damage] for each slot, or two nulls for an empty one.</summary>
    public List<float?[]> GetTeamDamage() =>
        Team?.GetIDList().ConvertAll<float?[]>(id => id is { } hero ? [hero, GetDamage(hero)] : [null, null]) ?? [];
}
