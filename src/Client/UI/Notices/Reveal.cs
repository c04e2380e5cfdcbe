using System.Collections;

namespace GameUI;

/// <summary>Keeps notices from naming a prize before the player sees it, and from lying over the names of two who fight a duel.</summary>
static class Reveal
{
    /// <summary>The news of a prize can come a moment before its reveal begins.</summary>
    const float Patience = .5f;

    /// <summary>Heroes step out, results appear one after another, a wheel turns, the smith is at work, or a duel is fought.</summary>
    static bool IsRunning =>
        UI.Dialog.CurrentMenu == UIType.Menu_GetHero || UI.Dialog.CurrentDialog is UIType.Dialog_CallItem or UIType.Dialog_ChestItem
        || UI.Help.CurrentHelp == UIType.Help_Sheild || TopBoard.IsHeld
        || UI.Dialog.CurrentMenu is UIType.Menu_ArenaPlay or UIType.Menu_ConquestPlay;

    public static IEnumerator AwaitEnd()
    {
        do
            yield return Wait.RealSeconds(Patience);
        while (IsRunning);
    }
}
