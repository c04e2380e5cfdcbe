/*
 * Caps the potions at what the hero can still absorb, has the server use them, and takes the
 * hero's level and the remaining stack from the reply.
 */
namespace GameClient;

/// <summary>Gives a hero experience, up to the amount that fills its highest level.</summary>
public class ExpPotion(SqliteDataReader reader) : ItemData(reader)
{
    /// <param name="args">The hero.</param>
    public override void OnUse(int amount, object[] args, Action<bool>? onDone)
    {
        var hero = args.FirstOrDefault() as HeroInfo;
        var needed = hero is { Level: { IsMaxExp: false } level } ? level.GetExpByLevel(level.MaxLevel) - level.Exp : 0;
        // Rounds up, so the last potion may overshoot: with 250 needed and 100 per potion, 2.5
        // becomes 3, and a request for 5 sends 3.
        var count = Math.Min(amount, (int)MathF.Ceiling((float)needed / ItemParam));
        if (count < 1)
        {
            onDone?.Invoke(false);
            return;
        }
        var id = hero!.Data.ID;
        Client.DataPack.Request("Bag", "UseExpPotion", [ID, id, count], reply =>
        {
            hero.Level.SetValue(reply[2].AsInt(), reply[0].AsInt());
            SetAmount(reply[1].AsInt(), null);
            Client.EventMgr.SendEvent(EventEnum.Item_ExpPotion_Use, ID, count, id);
        }, onDone);
    }
}
