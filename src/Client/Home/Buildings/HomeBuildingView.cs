namespace GameUI;

/// <summary>A building on the home's isle. It shows whether it is built, in scaffolding, finished, or closed by dirt.</summary>
public sealed class HomeBuildingView : Component
{
    static readonly Color Unbuilt = new(1, 1, 1, .4f);

    /// <summary>The building's row in the table "Home".</summary>
    public int buildingID;
    public Image imgPicture;
    public SceneObject goScaffold;
    public Text txtName;
    public Text txtLevel;

    /// <summary>The parent is the text's bubble.</summary>
    public Text txtState;

    public void SetData(HomeInfo home)
    {
        var row = Client.Home.Buildings[buildingID];
        var building = home.SwitchInfo(row);
        imgPicture.Color = building.Level > 0 ? Color.White : Unbuilt;
        goScaffold.Active = building.IsInUpgrade && !building.IsUpgradeOver;
        txtName.Value = row.Name;
        txtLevel.Value = $"{building.Level}级";
        txtLevel.Object.Active = building.Level > 0;
        txtState.Value = building.IsMy ? StateOf(building) : "";
        txtState.Place.Parent!.Object.Active = txtState.Value != "";
    }

    static string StateOf(BaseBuildingInfo building) =>
        !Client.Home.CheckCleanValue(building) ? "请先打扫"
        : building.IsUpgradeOver ? "已完工"
        : building.IsInUpgrade ? CommonUtil.GetFullFormatTime(building.LeftTime)
        : building.Level < 1 ? "可以建造"
        : "";
}
