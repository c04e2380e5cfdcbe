using SDL;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The driver of the graphics card.</summary>
static class Driver
{
    static readonly string[] withoutCard = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Microsoft Basic Render"];

    /// <summary>
    /// OpenGL in the open window. Between two drawings it blends premultiplied colours, draws both sides of triangles into all channels and cuts
    /// nothing off; who needs something else sets it back afterwards.
    /// </summary>
    public static GL Gl { get; private set; }

    /// <summary>Whether the processor draws, because there is no graphics card or no driver for it.</summary>
    public static bool DrawsByProcessor { get; private set; }

    /// <summary>Begins to draw in a window that has just been opened.</summary>
    public static void StartDrawing()
    {
        Gl = GL.GetApi(static call => SDL3.SDL_GL_GetProcAddress(call));
        Gl.Enable(EnableCap.Blend);
        Gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        Gl.DepthFunc(DepthFunction.Lequal);
        DrawsByProcessor = Array.Exists(withoutCard, Gl.GetStringS(StringName.Renderer).Contains);
    }
}
