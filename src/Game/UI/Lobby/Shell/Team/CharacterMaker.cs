using UserData;

namespace InGame;

/// <summary>Draws the candidates that the lobby offers, by the same rules as those that join during a battle.</summary>
public sealed class CharacterMaker : GameSystemClass
{
    /// <inheritdoc cref="TroopMakerSystem.MakeCandidateCharacters"/>
    public List<Troop> MakeCandidateCharacters(ModeType mode, int amount, IReadOnlyList<int>? ignoreTroopIds = null) =>
        GameSystem.TroopMaker.MakeCandidateCharacters(mode, amount, ignoreTroopIds);
}
