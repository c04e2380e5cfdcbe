/*
 * Names three choices of drops, where an unset value means All.
 */
namespace GameClient;

public enum DisplayDropType { All, Normal, Boss }
