namespace Game;

/// <summary>A corner of the screen.</summary>
public enum TimerDirection { leftUp, rightUp, leftDown, rightDown }
