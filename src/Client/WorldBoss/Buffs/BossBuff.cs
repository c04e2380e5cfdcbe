namespace GameClient;

/// <summary>A pill that strengthens the team for one life in a boss fight.</summary>
public class BossBuff(SqliteDataReader reader) : ItemData(reader)
{
    public SkillInfo Skill;
    public ItemData Currency;
    public int CurrencyAmount;

    /// <summary>One is in use in the running fight.</summary>
    public bool IsActive;

    public bool CanActivate => NowAmount > 0;

    /// <param name="row">Its row of the table WorldBossBuff.</param>
    public void InitData(SqliteDataReader row)
    {
        Skill = new(row.GetValue<int>("SkillID"));
        Currency = Client.Item[row.GetValue<int>("CurrencyID")]!;
        CurrencyAmount = row.GetValue<int>("CurrencyAmount");
    }

    public bool CanBuy(int count) => Currency.NowAmount >= (long)count * CurrencyAmount;

    public void Buy(int count, Action<bool>? onDone)
    {
        if (!CanBuy(count))
        {
            onDone?.Invoke(false);
            return;
        }
        Client.DataPack.Request("WorldBoss", "BuyBuff", [ID, count], reply =>
        {
            SetAmount(reply[0].AsInt(), null);
            Currency.SetAmount(reply[1].AsInt(), null);
        }, onDone);
    }
}
