namespace GameClient;

public partial class ModEquip
{
    /// <summary>The recipes up to a level, the highest first; the lowest recipes are always among them. Only these keep a red dot.</summary>
    public List<EquipBuildData> GetBuildDataList(int level)
    {
        foreach (var recipe in EquipBuilds.Values)
            recipe.NotifyEnable = recipe.Level <= Math.Max(level, MinBuildLevel);
        return [.. EquipBuilds.Values.Where(recipe => recipe.NotifyEnable).OrderByDescending(recipe => recipe.Level).ThenBy(recipe => recipe.ID)];
    }

    /// <summary>Whether the player can pay for a piece that would fill a slot of the hero or replace one of an earlier series.</summary>
    public bool CanForgeFor(HeroInfo hero) => GetBuildDataList(Client.Me.Level).Exists(recipe => recipe.NotifyMark
        && recipe.Level <= hero.Level && !hero.WornEquips.Any(piece => piece.Data.Type == recipe.Type && piece.HeroLevel >= recipe.Level));

    public void CheckAllBuildDatas()
    {
        foreach (var recipe in EquipBuilds.Values)
            if (recipe.NotifyEnable)
                recipe.CheckState();
    }

    /// <summary>Forges a recipe. The reply does not list the materials and the symbol: the caller takes them off the bag.</summary>
    /// <param name="items">The forging symbol, if any.</param>
    /// <param name="onDone">Gets the new pieces; null after a failure.</param>
    public void Build(int id, List<ItemAmount> items, Action<bool, List<EquipInfo>?>? onDone)
    {
        List<EquipInfo>? forged = null;
        Request("Build", [id, JArray.From(items, item => item.ToArray())], reply =>
        {
            var stamina = SetStamina(reply[0], reply[1]);
            var smeltingValue = SetDefuseValue(reply[2]);
            forged = AddInfos(reply[3]);
            Client.EventMgr.SendEvent(EventEnum.Equip_BuildEquip, id, items);
            SendDefuseValueChange(smeltingValue);
            SendStaminaChange(stamina);
        }, success => onDone?.Invoke(success, forged));
    }
}
