namespace Engine;

/// <summary>A number given out by the graphics card; 0 again when the window that it belonged to has closed.</summary>
struct CardHandle
{
    uint number;
    int window;

    public static implicit operator uint(CardHandle handle) => handle.window == Window.Number ? handle.number : 0;
    public static implicit operator CardHandle(uint number) => new() { number = number, window = Window.Number };
}
