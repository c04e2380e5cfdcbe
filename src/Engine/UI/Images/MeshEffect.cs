namespace Engine;

/// <summary>A mesh effect whose widget is made anew when one of its settings changes.</summary>
public abstract class MeshEffect : Component, IMeshEffect
{
    public abstract void Change(WidgetMesh mesh);

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkWidget();
    }

    internal override void OnSwitched(bool on) => MarkWidget();

    void MarkWidget() => Object.Get<Widget>()?.MarkChanged();
}
