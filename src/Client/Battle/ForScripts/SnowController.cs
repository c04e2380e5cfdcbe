namespace Game;

/// <summary>Hangs falling snow on the campaign's camera as soon as there is one.</summary>
public class SnowController : Singleton<SnowController>
{
    public SceneObject snowEffectPrefab;

    bool alreadyExist;

    protected override void OnFrame()
    {
        if (alreadyExist || !GameModeCampaignCamera.Ins)
            return;
        GameObjectUtility.SetGameObjectParent(snowEffectPrefab.Clone(), GameModeCampaignCamera.Ins.Place, false);
        alreadyExist = true;
    }
}
