using Server.Game;

namespace Server.Modules;

sealed class BuffModule : Module
{
    const int VipBuff = 0;

    /// <summary>Returns the account's buffs as they are now.</summary>
    public object?[] UpdateBuff(int type)
    {
        if (type != VipBuff)
            Fail(Code.BadRequest);
        Me.CheckBuffs();
        return [Me.State["Buff"]];
    }
}
