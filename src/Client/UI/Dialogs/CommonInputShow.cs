namespace GameUI;

/// <summary>Shows a placeholder while a field is empty.</summary>
public class CommonInputShow : Component
{
    public TextInput InputField;
    public SceneObject goInit;

    protected override void OnFrame() => goInit.Active = InputField.Value == "";
}
