namespace GameUI;

/// <summary>The card of a piece with one button, whose label and action its owner sets.</summary>
public sealed class EquipInfoRecommdItem : EquipCard
{
    public Button? btnButton;

    /// <param name="OnClick">Null keeps the action that the button has.</param>
    public void SetButton(bool isShow, string text, Action<EquipInfo>? OnClick)
    {
        if (!btnButton)
            return;
        btnButton.Object.Active = isShow;
        btnButton.Text = text;
        if (OnClick == null)
            return;
        btnButton.Click.Clear();
        btnButton.Click.Add(() => OnClick(info!));
    }
}
