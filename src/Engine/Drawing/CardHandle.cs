namespace Engine;

/// <summary>A GPU handle that becomes 0 when its window closes.</summary>
struct CardHandle
{
    uint number;
    int window;

    public static implicit operator uint(CardHandle handle) => handle.window == Window.Number ? handle.number : 0;
    public static implicit operator CardHandle(uint number) => new() { number = number, window = Window.Number };
}
