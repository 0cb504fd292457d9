namespace Zanra;

/// <content>Series of shots that ended alike.</content>
public sealed partial class CharacterStatistic
{
    public ResultCounter dunkFailedCounter { get; } = new();

    public ResultCounter layupFailedCounter { get; } = new();

    public ResultCounter nomark2pointShotFailedCounter { get; } = new();

    public ResultCounter nomark3pointShotFailedCounter { get; } = new();

    public ResultCounter marked2pointShotSuccessCounter { get; } = new();

    public ResultCounter marked3pointShotSuccessCounter { get; } = new();

    public ResultCounter threepointShotSuccessCounter { get; } = new();
}
