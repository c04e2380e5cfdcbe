/*
 * Hands a title item to the player who holds a given place on a board. TitleRob works out the
 * caller's rank itself, finds the title in the Misc table, takes it from the previous holder
 * through TakeTitle, then gives it to the caller. The shared "Titles" object records each title's
 * holder by ID, and so decides who loses it.
 */
using Server.Game;

namespace Server.Modules;

sealed partial class PlayerModule
{
    /// <summary>Gives the player the title of a place that they hold on a board, and takes it from whoever had it.</summary>
    public object?[] TitleRob(int type, int rank)
    {
        var (board, held) = type switch
        {
            1 => ("Arena", new ArenaLadder(World, Me.ID).RankOf(Me.ID)),
            2 => ("Level", RankOn(GetLeaderBoard())),
            3 => ("Power", RankOn(GetBattlePowerBoard(Me.Profile["BattlePower"].Long()))),
            4 => ("Adventure", RankOn(Other<CampaignModule>().GetLeaderBoard())),
            _ => throw new Refusal(Code.BadRequest),
        };
        var title = Tables["Misc"].Find($"Player.{board}TitleRob_{rank}")?.Int("Value") ?? 0;
        // The client's rank only picks the table row; it must equal the rank computed here, which
        // RankOn gives as 0 for a player off the board.
        if (title == 0 || held != rank)
            Fail(ArenaCode.NotThatPlace);
        if (Amount(title) > 0)
            Fail(Code.AlreadyTaken);
        var holders = World.Shared(Me.ID, "Titles");
        if (holders[title.Key()].Text() != Me.ID && World.FindPlayer(holders[title.Key()].Text()) is { } holder)
            TakeTitle(holder, title);
        holders[title.Key()] = Me.ID;
        Give(title, 1);
        return [Changes()];
    }

    int RankOn(object?[] board) => ((JsonArray)board[1]!).FirstOrDefault(row => row!["ID"].Text() == Me.ID)?["Ranking"].Int() ?? 0;

    void TakeTitle(Player holder, int title)
    {
        var bag = new Bag(holder, Tables, Now, Chance);
        if (bag.Amount(title) == 0)
            return;
        bag.Pay(title, bag.Amount(title));
        // Only owned titles can be worn, so one that leaves the bag comes off too, before the
        // buffs are checked.
        if (holder.Profile["TitleID"].Int() == title)
            holder.Profile["TitleID"] = 0;
        holder.CheckBuffs();
        Push(holder.ID, "Player.TitleRob", title, Me.Profile["Nickname"].Text());
    }
}
