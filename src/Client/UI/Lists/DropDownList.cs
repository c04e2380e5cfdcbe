using GameUI;
using ZorvPlugin.Focus;

namespace ZorvPlugin.UI;

/// <summary>A drop-down selector. A listener of <see cref="OnClick"/> may fill it before it opens.</summary>
public class DropDownList : Component, IPointerClick
{
    public Event OnClick { get; } = new();

    /// <summary>Called when the player chooses another value.</summary>
    public Action<string>? onValueChange;

    /// <summary>The image for the open state, and the one for the closed state.</summary>
    public Image? imgOpen;
    public Image? imgClose;
    public Text labCaption;

    /// <summary>The panel that holds the list of choices.</summary>
    public SceneObject? goTemplate;
    public LoopListContent? lpcTemplates;

    string caption = "";

    public bool isOpen { get; set; }

    protected override void OnStarted() => ChangeState(false);

    public void OnPointerClick(PointerEvent e)
    {
        OnClick.Raise();
        ChangeState(!isOpen);
    }

    public void ChangeState(bool isOpen)
    {
        this.isOpen = isOpen;
        if (imgClose)
            imgClose.Object.Active = !isOpen;
        if (imgOpen)
            imgOpen.Object.Active = isOpen;
        if (goTemplate)
            goTemplate.Active = isOpen;
    }

    /// <param name="data">What the cells of the list show.</param>
    public void SetItemData(List<object?> data)
    {
        if (lpcTemplates)
            lpcTemplates.setData(data, Listen);
    }

    void Listen()
    {
        foreach (var cell in lpcTemplates!.GetItemList())
        {
            if (cell is not DropDownListItem choice)
                break;
            choice.OnClick.Clear();
            choice.OnClick.Add(Changecaption);
        }
    }

    /// <summary>Shows what is chosen when the page has changed that itself.</summary>
    internal void Show(string value, string text)
    {
        caption = value;
        labCaption.Value = text;
    }

    /// <summary>Applies a choice and closes the list.</summary>
    public void Changecaption(string value)
    {
        if (value != caption)
        {
            labCaption.Value = caption = value;
            onValueChange?.Invoke(caption);
        }
        ChangeState(false);
        Object.Get<FocusItem>()?.HoldFirst(); // The pressed line is gone.
    }
}
