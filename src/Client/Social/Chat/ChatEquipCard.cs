namespace GameUI;

/// <summary>The card of an equipment message. A tap on its cell opens the piece's tip.</summary>
public sealed class ChatEquipCard : Component
{
    public EquipSimplyItem cell;
    public Text txtName;
    public Text txtPower;

    public void SetData(EquipInfo equip)
    {
        cell.SetData(equip);
        txtName.Value = equip.EquipName;
        txtPower.Value = $"{equip.GearScore:#,0}";
    }
}
