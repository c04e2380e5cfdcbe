namespace GameUI;

/// <summary>Closes a curtain of clouds over the game, does something behind it, and opens it when all is loaded.</summary>
public class LoadingCloud : LoadUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Load_LoadingCloud, ["UI/Load/LoadingCloud"]);

    public TweenGroupAlpha tweAlpha;

    public TweenPosition[] twePostions = [];
    public Action? Next;

    /// <summary>The work behind the curtain is done.</summary>
    public static bool IsTweenEnd { get; set; }

    public static void Show(string updateText, Action? next)
    {
        IsTweenEnd = false;
        WaitingTip.Show(updateText);
        UI.Load.ShowUI<LoadingCloud>(ThisInfo, cloud => cloud.OnNext(next));
    }

    /// <summary>Closes the top dialog, then runs the callback.</summary>
    public static void CloseWithCloud(Action? onDone)
    {
        UI.Dialog.CloseUI();
        onDone?.Invoke();
    }

    public void OnNext(Action? next)
    {
        Next = next;
        tweAlpha.Finished.Clear();
        tweAlpha.Finished.Add(OnForwardFinish);
        tweAlpha.Play();
        foreach (var cloud in twePostions)
            cloud.Play();
    }

    public void OnForwardFinish()
    {
        Next?.Invoke();
        IsTweenEnd = true;
    }

    protected override void OnFrame()
    {
        if (!IsTweenEnd || !LoadingBar.IsLoaded)
            return;
        IsTweenEnd = false;
        tweAlpha.Finished.Clear();
        tweAlpha.Finished.Add(OnReverseFinish);
        tweAlpha.Play(forward: false);
        foreach (var cloud in twePostions)
            cloud.Play(forward: false);
    }

    public void OnReverseFinish()
    {
        WaitingTip.Close();
        UI.Load.CloseUI();
    }
}
