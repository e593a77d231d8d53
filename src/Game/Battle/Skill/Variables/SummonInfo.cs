namespace Quarnel;

/// <summary>Whom to call into the battle, and where.</summary>
/// <param name="UnitId">its row of <c>Table.Actors</c></param>
public readonly record struct SummonInfo(int SummonerId, int UnitId, int Level, int TeamNum, Vector3 SpawnPosition);
