namespace GameUI;

/// <summary>One dot for each socket of a piece: grey when locked, white when empty, otherwise in its gem's colour.</summary>
public sealed class CommonEquipGems : Component
{
    public Image[] imgGems = [];

    EquipInfo? info;

    public void SetInfo(EquipInfo? info)
    {
        this.info = info;
        Object.Active = info != null;
        SetGems();
    }

    public void SetGems()
    {
        if (info == null)
            return;
        for (var i = 0; i < imgGems.Length; i++)
        {
            var socket = new StoneInfo(i, info);
            imgGems[i].Color = socket.State switch
            {
                StoneState.Lock => new(.5f, .5f, .5f),
                StoneState.Open => Color.White,
                _ => GetGemColor(socket),
            };
        }
    }

    public Color GetGemColor(StoneInfo stone) => Client.Equip.GetGemData(stone.StoneData?.ID ?? 0)?.Color ?? Color.White;
}
