using QRCoder.Exceptions;
using Encoder = QRCoder.QRCodeGenerator;

namespace ZorvPlugin.QR;

/// <summary>Makes the module matrix of a QR code.</summary>
public static class QRCodeGenerator
{
    internal const int QuietZone = 4;

    /// <summary>The dark modules, by column from the left and row from the top, without the quiet zone.</summary>
    /// <exception cref="ArgumentException">The text is too long.</exception>
    public static bool[,] Encode(string text, ErrorCorrectionLevel level)
    {
        try
        {
            using var code = Encoder.GenerateQrCode(text, (Encoder.ECCLevel)level);
            var size = code.ModuleMatrix.Count - 2 * QuietZone;
            var modules = new bool[size, size];
            for (var y = 0; y < size; y++)
                for (var x = 0; x < size; x++)
                    modules[x, y] = code.ModuleMatrix[y + QuietZone][x + QuietZone];
            return modules;
        }
        catch (DataTooLongException e)
        {
            throw new ArgumentException($"A QR code of level {level} can't hold {text.Length} characters", nameof(text), e);
        }
    }
}
