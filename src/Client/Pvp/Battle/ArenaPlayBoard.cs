namespace GameUI;

/// <summary>The screen of arena, glory and mine fights. Its <see cref="ArenaPlayPage"/> does the work.</summary>
public sealed class ArenaPlayBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_ArenaPlay, ["UI/Dialog/Arena/ArenaPlayBoard"]) { SortIndex = 0 };

    public static void Show()
    {
        UI.Dialog.ShowUI<ArenaPlayBoard>(ThisInfo);
        AudioController.Instance.OpenGameSfx();
        AudioController.Instance.PlayMusicOf(Client.Game.MapData!);
    }

    public override void HideUI()
    {
        base.HideUI();
        AudioController.Instance.PlayBGM(AudioName.Music_Menu, true);
    }
}
