/// <summary>Another name by which templates know <see cref="SSH_PositionOverLifetime"/>.</summary>
public sealed class SSH_PositionOverLifeTime2 : SSH_PositionOverLifetime;
