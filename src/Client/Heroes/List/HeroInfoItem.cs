/*
 * Fills a wide row of the hero list: Show writes the name, the hook mark and the battle power,
 * then calls SetEquip for each entry of hero.Equips. The slot number indexes the hero's equipment
 * and the four image lists alike, so those lists need at least as many entries as the hero has
 * slots. Item effects are made when a slot is first drawn and are reused for the next hero in the
 * same cell.
 */
namespace GameUI;

/// <summary>A wide row of the hero list, with battle power and equipment.</summary>
public class HeroInfoItem : HeroListCell
{
    public Text labName;
    public Text txtBattlePower;
    public SceneObject goHooking;

    /// <summary>The parts of the equipment slots, one entry for each slot.</summary>
    public List<Image> sprRuneStone = [], sprPlusSign = [], sprFrame = [], sprCanReplece = [];

    /// <summary>
    /// Indexed by slot. SetEquip adds at most one entry a call, which fits because Show visits the
    /// slots from 0 upwards.
    /// </summary>
    readonly List<ItemEffect> itemEffects = [];

    protected override void Show(HeroInfo hero)
    {
        labName.Value = hero.RatedName("+");
        goHooking.Active = hero.IsInHook;
        txtBattlePower.Value = Colored.DarkRed($"{hero.BattlePoint:#,0}");
        for (var slot = 0; slot < hero.Equips.Length; slot++)
            SetEquip(slot, hero.Equips[slot], hero.GetEquipState(slot));
    }

    void SetEquip(int slot, EquipInfo? piece, EquipState state)
    {
        sprRuneStone[slot].Active = piece != null;
        // An empty slot takes the frame of grade 0.
        sprFrame[slot].Sprite = AtlasManager.GetSprite($"{UIData.RuneStoneFrameName}{piece?.Grade ?? 0}");
        sprCanReplece[slot].Object.Active = state == EquipState.CanReplaced;
        sprPlusSign[slot].Active = state is EquipState.CanEquip or EquipState.RequireLevel;
        PlaxoGrey.SetGreyMaterail(sprPlusSign[slot], state == EquipState.RequireLevel);

        if (itemEffects.Count <= slot)
            itemEffects.Add((ItemEffect)Object.GetOrAdd<ItemHeroEffectAutoLoad>().LoadEff(true, sprFrame[slot].Place));
        itemEffects[slot].Object.Active = piece != null;
        if (piece == null)
            return;
        EquipPicture.Show(sprRuneStone[slot], sprFrame[slot], piece);
        itemEffects[slot].SetEquipInfo(piece, sprRuneStone[slot]);
    }
}
