using InGame.System;

namespace Quarnel;

/// <summary>Spawns the effects of the battle.</summary>
public class EffectService : BaseSystem;
