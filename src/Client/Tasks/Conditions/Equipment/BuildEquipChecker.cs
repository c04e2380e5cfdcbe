namespace GameClient;

/// <summary>Counts forgings: with added materials when the parameter is 1, without when it is 0.</summary>
public sealed class BuildEquipChecker() : CountingChecker(EventEnum.Equip_BuildEquip)
{
    int type;

    protected override string RequiredFunc => "Equip.Build";
    protected override string StatKey => $"BuildEquip_{type}";

    public override void SetTaskParam(string? paramStr) => type = string.IsNullOrEmpty(paramStr) ? 0 : Numbers(paramStr, 1)[0];

    protected override int Amount(EventEnum eventType, object[] args)
    {
        var forged = args is [_, IReadOnlyCollection<ItemAmount> { Count: > 0 }, ..] ? 1 : 0;
        return forged == type ? 1 : 0;
    }
}
