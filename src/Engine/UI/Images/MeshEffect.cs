namespace Engine;

/// <summary>A mesh effect that rebuilds its widget when a setting changes.</summary>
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
