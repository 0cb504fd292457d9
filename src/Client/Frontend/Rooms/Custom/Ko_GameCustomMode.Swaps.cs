using System.Collections;
using Newtonsoft.Json.Linq;
using Sideline;

/// <content>Two members change seats if the one asks and the other agrees.</content>
public sealed partial class Ko_GameCustomMode
{
    private const int NoSeat = -1;
    private const int SecondsToAnswer = 15;

    /// <summary>The other seat of the swap that waits for an answer, the user's or the other's; -1 for none.</summary>
    public int invitePos = NoSeat;

    /// <summary>The question that the user is asked.</summary>
    public SceneObject changePositonObj = null!;
    public Label exchangeText = null!;
    public Label exchangeTimeTips = null!;

    private Routine? _countdown;

    /// <summary>Who wishes to swap with the user, from which seat, and until when he waits for the answer.</summary>
    private (string Name, int Seat, double Until)? _wish;

    /// <summary>Asks the member on a seat to swap.</summary>
    public void ChangeToHasUserPosition(CustomModeMatchSlot slot)
    {
        if (invitePos < 0)
        {
            invitePos = slot.index;
            HttpModule.instance.ExchangeTeamPosApply(TeamId, slot.index);
        }
        else if (!changePositonObj.Active)
        {
            KoGameMainUIStart.Toast("ROOM_SWAP_ASKED");
        }
    }

    /// <summary>Somebody asks the user to swap. Who looks at another screen is told, and asked if he comes back in time.</summary>
    public void OnExchangeApply(string push)
    {
        Log.Info(push);
        if (changePositonObj.ActiveInScene || TeamId == 0)
        {
            return;
        }

        JToken detail = Reply.Detail(push);
        invitePos = detail.Int("pos", NoSeat);
        if (invitePos >= 0)
        {
            _wish = (Markup.Plain(detail.Text("name")), invitePos, Time.Now + SecondsToAnswer);
            if (Object.ActiveInScene)
            {
                RepeatWish();
            }
            else
            {
                KoGameMainUIStart.Toast("PRIVATE_GAME_EXCHANGE_POS", _wish.Value.Name);
            }
        }
    }

    public void OnClickAgreeExchange()
    {
        HideQuestion();
        _wish = null;
        HttpModule.instance.ChangeTeamPos(TeamId, invitePos);
        ResetInvitePos();
    }

    public void OnClickRefuseExchange()
    {
        HideQuestion();
        if (invitePos >= 0)
        {
            HttpModule.instance.CancelChangeTeamPos(TeamId, invitePos);
            OnSuccessExchangePos();
        }
    }

    /// <summary>The swap is over, whether or not it took place.</summary>
    public void OnSuccessExchangePos()
    {
        HideQuestion();
        _wish = null;
        ResetInvitePos();
        matchSlots.FindAll(slot => slot.GetData() is not null).ForEach(slot => slot.CancelTimeMask());
    }

    /// <summary>The other has refused, or has taken his question back.</summary>
    public void OnCancelExchangePos(string push)
    {
        Log.Info(push);
        if (_wish is null)
        {
            KoGameMainUIStart.Toast("refuse_pos_exchange");
        }

        OnSuccessExchangePos();
    }

    public void ResetInvitePos() => invitePos = NoSeat;

    /// <summary>Asks what the user has been asked, if that still waits for his answer.</summary>
    private void RepeatWish()
    {
        if (_wish is not { } wish || wish.Until <= Time.Now || TeamId == 0)
        {
            OnSuccessExchangePos();
            return;
        }

        HideQuestion();
        (invitePos, changePositonObj.Active) = (wish.Seat, true);
        exchangeText.Text = string.Format(
            Localization.Localize("PRIVATE_GAME_EXCHANGE_POS"), $"<color=#ffff00>{wish.Name}</color>");
        _countdown = Run(CountDown((int)Math.Ceiling(wish.Until - Time.Now)));
    }

    private void HideQuestion()
    {
        _countdown?.Stop();
        changePositonObj.Active = false;
    }

    private IEnumerator CountDown(int seconds)
    {
        for (int left = seconds; left > 0; left--)
        {
            exchangeTimeTips.Text = $"{left / 60:00}:{left % 60:00}";
            yield return Wait.Seconds(1);
        }

        changePositonObj.Active = false;
        _wish = null;
        ResetInvitePos();
    }
}
