namespace ZorvPlugin.Localization;

/// <summary>Gives the label on its object the text of a key.</summary>
public sealed class TextLocalizedHelper : Component
{
    public string Key = "";

    protected override void OnStarted()
    {
        var label = Object.Get<Text>();
        if (label)
            label.Value = Key.ToLocalized();
        else
            Log.Error("没有找到Text组件", this);
    }
}
