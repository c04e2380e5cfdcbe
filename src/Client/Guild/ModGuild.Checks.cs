/*
 * Tests the preconditions of guild operations. Callers list states with their arguments, Check
 * flattens the pairs into one array, and CheckOperationState runs Fails on each until one returns
 * true. Order matters: NotGuildMember, for one, catches a member without a guild before NotMyGuild
 * reads that guild.
 */
using static GameClient.GuildOperationState;

namespace GameClient;

public partial class ModGuild
{
    /// <summary>Returns the first state whose check fails, or OK.</summary>
    /// <param name="checkList">States in turn with their arguments, an object array or null. Malformed pairs are skipped.</param>
    public static GuildOperationState CheckOperationState(object?[] checkList)
    {
        // States stand at even indexes with their arguments behind them. Of five elements, the
        // pairs at 0 and 2 are tested and the lone last one is left out.
        for (var i = 0; i + 1 < checkList.Length; i += 2)
            if (checkList[i] is GuildOperationState state && checkList[i + 1] is null or object[] && Fails(state, checkList[i + 1] as object[] ?? []))
                return state;
        return OK;
    }

    internal static GuildOperationState Check(params (GuildOperationState State, object?[] Arguments)[] checks) =>
        CheckOperationState([.. checks.SelectMany(check => new object[] { check.State, check.Arguments })]);

    static bool Fails(GuildOperationState state, object[] args)
    {
        // True means that the check failed: RequireLevel with 35 is true for a player of level 34.
        // The state decides what args must hold, and a state without an arm counts as passed.
        return state switch
        {
            RequireLevel => Client.Me.Level < Number(0),
            NoGem => Client.Me.Gem.Amount < Number(0),
            NotInGuild => Client.Me.Guild == null,
            AlreadyInGuild => Client.Me.Guild != null,
            NeedGuildInfo => Guild().Members == null,
            NotMyGuild => !Guild().IsMyGuild,
            RequireHigherDuty => (int)Guild().MyDuty < Number(1),
            DutyTooHigh => (int)Guild().MyDuty > Number(1),
            AlreadyGotReward => Guild().TodayGetGuildReward,
            AlreadyRequestJoin => Guild().AlreadyRequestJoin,
            NotGuildMember => (GuildPlayer)args[0] is { Guild: null } or { Duty: GuildDuty.None },
            ThisIsMe => ((GuildPlayer)args[0]).IsMe,
            RequestIsDealt => ((GuildRequestJoin)args[0]).IsDealt,
            NoHigherDuty or NoLowerDuty => (GuildDuty)args[0] == GuildDuty.None,
            HasOtherMember => Guild().CurrentMembers >= 2,
            AlreadyMaster => Guild().MyDuty == GuildDuty.Master,
            NotInUpgrade => !(bool)args[0],
            AlreadyMaxLevel or CountNotEnough => Number(0) >= Number(1),
            DevoteNotEnough => Number(0) < Number(1),
            _ => false,
        };

        // Evaluated only in the arms that call it, so a state such as NotInGuild needs no
        // arguments.
        GuildInfo Guild() => (GuildInfo)args[0];
        // Convert.ToInt32 also takes a boxed enum, so a GuildDuty can be passed as a number.
        int Number(int index) => Convert.ToInt32(args[index]);
    }
}
