/*
 * An empty class: it holds no data or behaviour of its own.
 */
namespace InGame;

public class SquadModuleCandidate;
