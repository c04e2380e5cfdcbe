using GameUI;

namespace ZorvPlugin.UI;

/// <summary>A field whose choices open below it. Whoever listens to <see cref="OnClick"/> may fill it before it opens.</summary>
public class DropDownList : Component, IPointerClick
{
    public Event OnClick { get; } = new();

    /// <summary>The player has chosen something else.</summary>
    public Action<string>? onValueChange;

    /// <summary>Shown while it is open, and while it is closed.</summary>
    public Image? imgOpen;
    public Image? imgClose;
    public Text labCaption;

    /// <summary>What opens, with the list in it.</summary>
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

    /// <summary>Takes a choice and closes.</summary>
    public void Changecaption(string value)
    {
        if (value != caption)
        {
            labCaption.Value = caption = value;
            onValueChange?.Invoke(caption);
        }
        ChangeState(false);
    }
}
