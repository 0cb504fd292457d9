using Effect = Zanra.CharacterStatuesEffect.Effect;

namespace Zanra;

/// <content>What a shot would be worth that nobody takes.</content>
public sealed partial class CharacterStatistic
{
    private ResultCounter[]? _streaks;

    /// <summary>
    /// The chance in percent of a jump shot that somebody only thinks of. To work it out is to note who marks it and
    /// which streaks it belongs to, and those notes are of the shot under way, whose end they decide on.
    /// </summary>
    public float ForeseeShootPercent()
    {
        _streaks ??=
        [
            dunkFailedCounter, layupFailedCounter, nomark2pointShotFailedCounter, nomark3pointShotFailedCounter,
            marked2pointShotSuccessCounter, marked3pointShotSuccessCounter, threepointShotSuccessCounter,
        ];
        Span<(bool Is, bool May)> streaks = stackalloc (bool, bool)[_streaks.Length];
        for (int i = 0; i < streaks.Length; i++)
        {
            streaks[i] = (_streaks[i].bActivated, _streaks[i].bConditionSuccess);
        }

        Ball ball = Ball.Current;
        BallState state = ball.state;
        (bool isOpen, bool isWideopen, uint passive, Character? marker) =
            (ball.nomark_shoot, ball.wideopen_shoot, ball.passiveSkillId, ball.marker);
        (bool wasMarked, bool wasWideopen) = (state.marked, state.wideopen);
        (Effect effect, float points) = (statuesEffect.currentEffected, statuesEffect.effectiveProbability);

        float percent = GetShootPercent(CharacterBehaviour.ID.Shoot, 0, 0);

        (statuesEffect.currentEffected, statuesEffect.effectiveProbability) = (effect, points);
        (state.marked, state.wideopen) = (wasMarked, wasWideopen);
        (ball.nomark_shoot, ball.wideopen_shoot, ball.passiveSkillId, ball.marker) =
            (isOpen, isWideopen, passive, marker);
        for (int i = 0; i < streaks.Length; i++)
        {
            (_streaks[i].bActivated, _streaks[i].bConditionSuccess) = streaks[i];
        }

        return percent;
    }
}
