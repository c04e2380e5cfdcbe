namespace GameClient;

/// <summary>Counts the attempts, failed ones too, that leave a piece at the level in the parameter or above.</summary>
public sealed class IntensifyEquipChecker() : CountingChecker(EventEnum.Equip_IntensifyEquip)
{
    int level;

    protected override string RequiredFunc => "Equip.Intensity";
    protected override string StatKey => $"IntensifyEquip_{level}";

    public override void SetTaskParam(string? paramStr) => level = string.IsNullOrEmpty(paramStr) ? 0 : Numbers(paramStr, 1)[0];

    protected override int Amount(EventEnum eventType, object[] args) =>
        args is [_, _, _, _, int now, ..] && now >= level ? 1 : 0;
}
