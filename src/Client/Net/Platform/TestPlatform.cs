using GameUI;
using ZorvPlugin.Http;

namespace GameClient;

/// <summary>
/// Stands in for a phone's platform on a desktop. Payments show a test page and cost nothing. With
/// logging on, the player can open a live stream without a picture. The methods are called by their names.
/// </summary>
public sealed class TestPlatform
{
    (string Receiver, string Method) payer, viewer;

    public static void Offer()
    {
        var platform = new TestPlatform();
        PhoneServices.Offer(SDKManager.Service, platform);
        PhoneServices.Offer(AnchorManager.Service, platform);
    }

    public bool isSupport(string feature) => feature == "Order" || feature == "Anchor" && Client.Config.IsLogEnable;

    public void setOrderCallback(string receiver, string method) => payer = (receiver, method);

    public void order(string payInfo)
    {
        var order = JObject.OptParse(payInfo);
        var (name, count, price) = (order["Product_Name"].OptString(), order["Product_Count"].OptString(), order["Product_Price"].OptString());
        NoticeTip.Warn($"测试支付，不会真的付款\n{name} × {count}\n{price} 元", "付款", "取消",
            () => Pay(order["CpOrder_Id"].OptString()), () => Answer(OrderResultCode.OrderFailed));
    }

    /// <summary>Tells the order service, as a bank would. The same goods can't be ordered again meanwhile.</summary>
    void Pay(string order)
    {
        Client.Network.ShowWaiting();
        HttpManager.SimplePost(Client.Config.OrderURL, [new("paid", order)], (error, _) =>
        {
            Client.Network.CloseWaiting();
            Answer(error == null ? OrderResultCode.OrderSuccess : OrderResultCode.OrderFailed);
        });
    }

    void Answer(OrderResultCode code) => PhoneServices.Answer(payer.Receiver, payer.Method, (int)code);

    public void setAnchorCallback(string receiver, string method) => viewer = (receiver, method);
    public void initAnchor() => Answer(AnchorResultCode.AnchorInitSuccess);

    public void showAnchor(string info)
    {
        Answer(AnchorResultCode.AnchorSuccess);
        NoticeTip.Tell("测试直播，没有画面", "关闭", () => Answer(AnchorResultCode.AnchorClose));
    }

    void Answer(AnchorResultCode code) => PhoneServices.Answer(viewer.Receiver, viewer.Method, (int)code);
}
