/*
 * SpawnRover makes one from the rover and its weapon settings.
 */
namespace InGame;

public class TwRcr;
