namespace GameUI;

/// <summary>A toggle with a text of its own for each state: tabs and filters.</summary>
public class TextToggle : Toggle
{
    public Text? OnLabel { get; set; }
    public Text? OffLabel { get; set; }

    public string Text
    {
        get => OnLabel ? OnLabel.Value : "";
        set
        {
            if (OnLabel)
                OnLabel.Value = value;
            if (OffLabel)
                OffLabel.Value = value;
        }
    }
}
