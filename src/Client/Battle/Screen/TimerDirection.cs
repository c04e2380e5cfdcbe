/*
 * Names the screen corner in which ShowTime puts its clock.
 */
namespace Game;

public enum TimerDirection { leftUp, rightUp, leftDown, rightDown }
