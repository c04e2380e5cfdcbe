/*
 * An empty component that adds no behaviour to its base class.
 */
namespace Game;

public class GameModeArenaCamera : Component;
