using ZorvPlugin.QR;

namespace GameUI;

/// <summary>Shows an address to be read with a phone, where none can be opened on the device itself.</summary>
public sealed class QRCodeDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Misc/QRCodeDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_QRCode, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    public RawImage imgQRCode;

    public static void Show(string url) => UI.Dialog.ShowUI<QRCodeDialog>(ThisInfo, dialog => dialog.SetData(url));

    public void SetData(string url) => imgQRCode.Texture = QRGenerator.EncodeString(url, Color.Black, Color.White);
}
