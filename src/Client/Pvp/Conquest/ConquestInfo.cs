/*
 * Holds the progress of one stage and sends its requests to the server. GameWin moves State from
 * UnPass to Passed and GetReward moves it on to Rewarded, both only in the callback that handles
 * the reply. StartGame enters the battle in the same way, with the team stored in ModConquest.
 */
namespace GameClient;

/// <summary>A stage of the tower as the server has told it: its defender, and whether it is passed and its chest taken.</summary>
public class ConquestInfo(ConquestData data) : PvpMapInfo(data)
{
    public ConquestState State;
    public ConquestEnemy? EnemyPlayer;

    /// <summary>
    /// An id without a stage in the local data throws, so Data is set on each instance read from
    /// JSON.
    /// </summary>
    public ConquestInfo(JObject json) : this(Conquest.GetConquestData(json["ID"].AsInt()) ?? throw new JsonException("Unknown conquest stage"))
    {
        State = json["State"].AsEnum<ConquestState>();
        EnemyPlayer = PlayerInfo.From<ConquestEnemy>(json["EnemyInfo"]);
    }

    static ModConquest Conquest => Client.Conquest;

    public new ConquestData Data => (ConquestData)base.Data;

    public override PvpEnemy? Enemy => EnemyPlayer;

    public bool IsFirst => Data.MapID == 1;
    public bool IsLast => Data.MapID == Conquest.ConquestCount;
    public bool CanGetReward => State == ConquestState.Passed;

    public override void StartGame(Action<bool>? onDone)
    {
        // Without a leader or a defender nothing is sent, and the caller is told false at once.
        if (Conquest.Team.Leader == null || EnemyPlayer == null)
        {
            onDone?.Invoke(false);
            return;
        }
        Client.DataPack.Request("Conquest", "Start", [Data.MapID, JArray.From(Conquest.Team.GetIDList(), id => id)], _ =>
        {
            Client.EventMgr.SendEvent(EventEnum.Game_Conquest_Start);
            EnterBattle(GameMode.Conquest, Conquest.Team);
        }, onDone);
    }

    public override void GameWin(Action<bool>? onDone) => Client.DataPack.Request("Conquest", "Win", [Data.MapID, Conquest.GetTeamDamage()], _ =>
    {
        State = ConquestState.Passed;
        // Full damage in each slot makes the board hide the defenders of a passed stage.
        EnemyPlayer!.SetDamage(1);
        Client.EventMgr.SendEvent(EventEnum.Game_Conquest_End, true);
        Client.EventMgr.SendEvent(EventEnum.Task_ChallengeConquest);
    }, onDone);

    /// <summary>
    /// State stays as it is, so the stage can be fought again; the wounds of both teams are
    /// reported.
    /// </summary>
    public override void GameFail(Action<bool>? onDone) => Client.DataPack.Request(
        "Conquest", "Fail", [Data.MapID, Conquest.GetTeamDamage(), JArray.From(EnemyPlayer!.Damage, share => share)],
        _ => Client.EventMgr.SendEvent(EventEnum.Game_Conquest_End, false), onDone);

    /// <param name="onDone">Not called when the server refuses.</param>
    public void GetReward(Action<bool, List<RewardItemInfo>?>? onDone)
    {
        if (!CanGetReward)
        {
            onDone?.Invoke(false, null);
            return;
        }
        Client.DataPack.Request("Conquest", "GetReward", [Data.MapID], reply =>
        {
            State = ConquestState.Rewarded;
            var rewards = RewardItemInfo.ReadRewards(reply[0].OptArray());
            Client.Bag.ApplyItemAmount(reply[1].AsArray(), rewards);
            onDone?.Invoke(true, rewards);
        });
    }
}
