using System.Collections;
using Sideline;

namespace Zanra;

/// <content>The charge, its grade, and the gauge and caption over the shooter that show them.</content>
public partial class VimorChargeShot
{
    /// <summary>The charge at which it ends by itself. It is no time: the tuning says how fast it is reached.</summary>
    public const float MAX_TIME = 1;

    public const string UI_GAUGE = "uiState_vimor_charge_shot_gauge";
    public const string UI_TEXT = "uiState_vimor_charge_shot_text";

    /// <summary>The charge, from 0 to about <see cref="MAX_TIME"/>.</summary>
    public float gaugeValue;

    /// <summary>The latest grade, which outlasts its shot.</summary>
    public Step step;

    public UIVimorChargeShotGauge? uiGauge;
    public UIVimorChargeShotText? uiText;

    private Routine? _charging;

    /// <summary>The charge in the middle of the best grade.</summary>
    internal static float BestCharge(GlobalTable.Row tuning)
        => (tuning.VimorChargeShotNiceTime + tuning.VimorChargeShotPerfectTime) / 2;

    /// <summary>The grades of a charge.</summary>
    public enum Step
    {
        Good = 0,
        Nice = 1,
        Perfect = 2,
    }

    public override void OnVimorInputChanged(bool _vimorInput)
    {
        if (!_vimorInput && _charging is not null)
        {
            StopCharge();
            FinishCharge();
        }
    }

    /// <summary>Grades the present charge, and answers what that adds to the chance, from 0 to 1.</summary>
    public float GetAdditionalPercent()
    {
        GlobalTable.Row tuning = stat.global;
        (step, float bonus) = gaugeValue < tuning.VimorChargeShotGoodTime
            || gaugeValue >= tuning.VimorChargeShotPerfectTime
                ? (Step.Good, tuning.VimorChargeShotGoodPercent)
                : gaugeValue < tuning.VimorChargeShotNiceTime
                    ? (Step.Nice, tuning.VimorChargeShotNicePercent)
                    : (Step.Perfect, tuning.VimorChargeShotPerfectPercent);
        uiText.OrNull()?.SetSprite((int)step);
        return bonus;
    }

    private void InitializeUI()
    {
        if (character.effect.Play(UI_GAUGE) is not { } gauge)
        {
            return;
        }

        GlobalTable.Row tuning = stat.global;
        uiGauge = gauge.Get<UIVimorChargeShotGauge>();
        uiGauge?.Initialize(
        [
            tuning.VimorChargeShotGoodTime,
            tuning.VimorChargeShotNiceTime - tuning.VimorChargeShotGoodTime,
            tuning.VimorChargeShotPerfectTime - tuning.VimorChargeShotNiceTime,
            MAX_TIME - tuning.VimorChargeShotPerfectTime,
        ]);
        uiText = character.effect.Play(UI_TEXT)?.Get<UIVimorChargeShotText>();
        uiText?.SetSprite((int)Step.Good);
        HideUI();
    }

    private void HideUI()
    {
        character.effect.Stop(UI_GAUGE);
        character.effect.Stop(UI_TEXT);
    }

    private void StartCharge()
    {
        StopCharge();
        _charging = Run(ShootDelay());
    }

    private void StopCharge()
    {
        _charging?.Stop();
        _charging = null;
    }

    private IEnumerator ShootDelay()
    {
        gaugeValue = 0;
        character.effect.Play(UI_GAUGE);
        while (gaugeValue < MAX_TIME)
        {
            gaugeValue += Time.Delta * stat.global.VimorChargeShotSpeed;
            uiGauge.OrNull()?.slider.Value = gaugeValue;
            if (DebugUI.isOn)
            {
                DebugUI.Text(character.Transform, nameof(gaugeValue), gaugeValue);
            }

            yield return null;
        }

        _charging = null;
        FinishCharge();
    }

    private void FinishCharge()
    {
        character.effect.Play(UI_TEXT);
        GetAdditionalPercent();
        if (server)
        {
            SendActionStart();
        }
    }

    private void SendActionStart()
    {
        state.actionmode = CharacterState.ActionMode.Start;
        character.SendCharacterStateImmediately(state);
    }
}
