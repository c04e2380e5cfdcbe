namespace Game;

/// <summary>Animates the wind in a material along curves.</summary>
public class WindObjcetControler : Component
{
    const string Wind = "_Wind";

    public Material? ChangeMaterial;

    /// <summary>The seconds that correspond to a time of 1 in the curves.</summary>
    public float _Time;
    public Curve _PosX = new(), _PosY = new(), _PosZ = new(), _PosW = new();

    float _timer;

    public bool isPlaying { get; set; }

    protected override void OnStarted()
    {
        isPlaying = false;
        if (!ChangeMaterial)
            Log.Error("Null Change Material", Object);
    }

    public void Play() => (_timer, isPlaying) = (0, true);

    protected override void OnFrame()
    {
        if (!isPlaying || !ChangeMaterial)
            return;
        var t = _timer / _Time;
        ChangeMaterial.Set(Wind, new Vector4(_PosX.At(t), _PosY.At(t), _PosZ.At(t), _PosW.At(t)));
        _timer += Time.Delta;
    }
}
