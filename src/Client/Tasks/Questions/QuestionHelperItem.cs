/*
 * Shows a question and folds its answer in and out, with one answer open at a time. Binding a row
 * sets its texts and its folded state without animation, then measures the answer at the end of
 * the frame, which gives the tween its range. Taps go through SelectItem, which uses the static
 * gHelperItem to fold the row opened before.
 */
using System.Collections;
using Game;

namespace GameUI;

/// <summary>A question whose answer unfolds at a tap.</summary>
public sealed class QuestionHelperItem : UIEffectListItem
{
    /// <summary>The one that was expanded last.</summary>
    static QuestionHelperItem? gHelperItem;

    public Text Title;
    public Text Content;

    /// <summary>Shows while the answer is folded away.</summary>
    public SceneObject HideTitle;
    public TweenLayoutElement tweenLayoutElement;
    public LayoutGroup horizLayoutGroup;

    public QuestionHelperContent? mContent { get; private set; }
    public bool mIsShow { get; private set; }
    public bool mIsInit { get; private set; }

    public void OnSetItemData(int index, QuestionHelperContent? content)
    {
        // While this is false SetActive switches the objects but plays no tween, so a row being
        // bound takes its state at once.
        mIsInit = false;
        SetData(content);
        if (index == 0)
            gHelperItem = this;
        // Forced because a row bound again may already have this state, and its objects must be
        // set all the same.
        SetActive(index == 0, force: true);
        mIsInit = true;
        StartRoutine(TakeHeight());
    }

    public void SetData(QuestionHelperContent? content)
    {
        // The row keeps its former texts and mContent.
        if (content == null)
        {
            Log.Info("QuestionHelper Item Error");
            return;
        }
        mContent = content;
        Title.Value = content.mTitle;
        Content.Value = content.mContent;
    }

    public void SetActive(bool isActive, bool force = false)
    {
        if (!force && isActive == mIsShow)
            return;
        mIsShow = isActive;
        HideTitle.Active = !isActive;
        Content.Active = isActive;
        if (mIsInit)
            tweenLayoutElement.Play(isActive);
    }

    public void SelectItem()
    {
        if (gHelperItem && gHelperItem != this)
            gHelperItem.SetActive(false);
        gHelperItem = this;
        // A tap on the open row folds it, so it is possible that no answer is open.
        SetActive(!mIsShow);
    }

    public void ReCalcContentHeight() => tweenLayoutElement.To = Content.PreferredHeight + horizLayoutGroup.Top + horizLayoutGroup.Bottom;

    /// <summary>The answer's height is known only after the layout has given it its width.</summary>
    IEnumerator TakeHeight()
    {
        yield return Wait.EndOfFrame;
        tweenLayoutElement.Active = false;
        tweenLayoutElement.From = 0;
        ReCalcContentHeight();
        // The start is height 0, so only a folded row goes back to it.
        tweenLayoutElement.ResetToRestart(resetToStart: !mIsShow);
    }
}
