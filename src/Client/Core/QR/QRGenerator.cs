/*
 * Turns text into a square texture: the matrix from QRCodeGenerator.Encode is enlarged so that
 * each dark module becomes a block of pixels on a light ground, which also forms the quiet zone.
 */
namespace ZorvPlugin.QR;

/// <summary>Pictures of QR codes, with the quiet zone that scanners need around them.</summary>
public static class QRGenerator
{
    public const int PIXELS_PER_MODULE = 20;
    const int QuietZone = QRCodeGenerator.QuietZone;

    public static Texture EncodeString(string text) => EncodeString(text, Color.Black, Color.White);

    /// <exception cref="ArgumentException">The text is too long.</exception>
    public static Texture EncodeString(string text, Color darkColor, Color lightColor, ErrorCorrectionLevel errorCorrectionLevel = ErrorCorrectionLevel.L)
    {
        var modules = QRCodeGenerator.Encode(text, errorCorrectionLevel);
        var count = modules.GetLength(0);
        var side = (count + 2 * QuietZone) * PIXELS_PER_MODULE;
        var pixels = new Color32[side * side];
        Array.Fill(pixels, lightColor);
        // Modules count rows from the top, pixels from the bottom, so y is flipped. With 21
        // modules side is 580, and y = 0 fills pixel rows 480 to 499, which leaves 80 above.
        for (var y = 0; y < count; y++)
            for (var x = 0; x < count; x++)
                if (modules[x, y])
                    Paint((x + QuietZone) * PIXELS_PER_MODULE, side - (y + QuietZone + 1) * PIXELS_PER_MODULE);
        return new Texture(side, side, pixels) { Name = "QR" };

        void Paint(int left, int bottom)
        {
            for (var row = bottom; row < bottom + PIXELS_PER_MODULE; row++)
                pixels.AsSpan(row * side + left, PIXELS_PER_MODULE).Fill(darkColor);
        }
    }
}
