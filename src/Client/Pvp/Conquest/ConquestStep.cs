namespace GameUI;

/// <summary>One step of the climb in the conquest board's picture, with its chest.</summary>
public sealed class ConquestStep : Component
{
    public Text txtNumber;
    public Place pos;
    /// <summary>Marks the stage that the board shows.</summary>
    public SceneObject goCurrent;

    ChestFigure? chest;

    public void SetData(ConquestData stage, bool isRewarded, bool isShown)
    {
        txtNumber.Value = $"{stage.MapID}";
        goCurrent.Active = isShown;
        if (!chest)
            chest = UI.LoadInstance(pos, stage.ChestPrefab).Get<ChestFigure>()!;
        chest.Play(isRewarded ? ChestFigure.Pose.Opened : ChestFigure.Pose.Close);
    }
}
