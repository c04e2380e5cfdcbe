using ZorvPlugin.QR;

namespace GameUI;

/// <summary>Shows a link as a QR code, for devices that can't open it themselves.</summary>
public sealed class QRCodeDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Misc/QRCodeDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_QRCode, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    public RawImage imgQRCode;

    public static void Show(string url) => UI.Dialog.ShowUI<QRCodeDialog>(ThisInfo, dialog => dialog.SetData(url));

    public void SetData(string url) => imgQRCode.Texture = QRGenerator.EncodeString(url, Color.Black, Color.White);
}
