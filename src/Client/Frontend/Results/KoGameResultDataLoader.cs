/// <summary>What the result screens know of the match that has ended.</summary>
[StandIn("nothing is gathered for the result screens")]
public sealed class KoGameResultDataLoader;
