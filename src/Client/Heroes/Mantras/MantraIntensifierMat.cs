namespace GameClient;

/// <summary>One kind of potion offered to an intensifier. <see cref="ItemAmount.Amount"/> counts the units not selected yet.</summary>
public class MantraIntensifierMat(MantraIntensifier intensifier, ItemAmount itemAmount) : ItemAmount(itemAmount)
{
    public readonly int AddExp = itemAmount.Data.ItemParam;
    public readonly int TotalAmount = itemAmount.Amount;

    public int UsedAmount => TotalAmount - Amount;

    public MantraIntensifyState Add() => intensifier.AddMat(this);
    public MantraIntensifyState Remove() => intensifier.RemoveMat(this);
}
