namespace ZorvPlugin.QR;

/// <summary>How much of a symbol may be damaged: about 7, 15, 25 and 30 percent.</summary>
public enum ErrorCorrectionLevel
{
    L,
    M,
    Q,
    H,
}
