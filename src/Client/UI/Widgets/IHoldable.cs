namespace GameUI;

/// <summary>Goes on doing what a click does for as long as it is held, by a finger or by the OK key of a remote control.</summary>
public interface IHoldable : IPointerDown, IPointerUp, IPointerClick;
