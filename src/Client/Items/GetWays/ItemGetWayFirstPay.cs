namespace GameClient;

public sealed class ItemGetWayFirstPay() : FuncGetWay("Activity.FirstPay", "FirstRechargeDialog");
