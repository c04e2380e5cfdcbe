using Game;

namespace GameClient;

/// <summary>What each hero of both sides dealt in one arena fight.</summary>
public class ArenaFullBattleLog(JObject json, ArenaBattleLog entry)
{
    public readonly List<HeroDamageStatis> enemyDmg = Read(json["Enemys"]);
    public readonly List<HeroDamageStatis> myDmg = Read(json["Heros"]);
    public readonly ArenaBattleLog log = entry;

    static List<HeroDamageStatis> Read(JToken side) =>
        side.OptArray().ToList(line => new HeroDamageStatis(new(line["Hero"].AsObject()), line["Damage"].OptFloat(0)));
}
