/*
 * Turns devotion items from the player's bag into points in the contest of the devotion round that
 * is running.
 */
using Server.Game;

namespace Server.Modules;

sealed partial class BagModule
{
    /// <summary>[items left, the player's devotion]</summary>
    public object?[] UseDevotionValueTool(int count)
    {
        var round = DevotionValueModule.Find(World, Me);
        if (!round.IsRunning)
            Fail(ActivityCode.NotRunning);
        if (count < 1)
            Fail(Code.BadRequest);
        Pay(ItemKind.Devotion, count);
        Other<DevotionValueModule>().NoteRound(round);
        // With a ValuePerItem of 20, 3 items add 60 points.
        return [Amount(ItemKind.Devotion), DevotionValueModule.ContestOf(World, Me, round).Add(count * round.File["ValuePerItem"].Long())];
    }
}
