namespace Game;

/// <summary>Marks where a scene's camera starts.</summary>
public class CameraStartPos : Singleton<CameraStartPos>;
