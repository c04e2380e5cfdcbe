namespace GameUI;

/// <summary>The screen of conquest fights. Its <see cref="ConquestPlayPage"/> does the work.</summary>
public sealed class ConquestPlayBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_ConquestPlay, ["UI/Dialog/Conquest/ConquestPlayBoard"]) { SortIndex = 0 };

    public static void Show()
    {
        UI.Dialog.ShowUI<ConquestPlayBoard>(ThisInfo);
        AudioController.Instance.PlayMusicOf(Client.Game.MapData!);
        AudioController.Instance.OpenGameSfx();
    }
}
