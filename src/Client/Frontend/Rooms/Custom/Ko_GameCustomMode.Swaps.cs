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

    /// <summary>Somebody asks the user to swap.</summary>
    public void OnExchangeApply(string push)
    {
        Log.Info(push);
        if (changePositonObj.Active || TeamId == 0)
        {
            return;
        }

        JToken detail = Reply.Detail(push);
        invitePos = detail.Int("pos", NoSeat);
        if (invitePos >= 0)
        {
            changePositonObj.Active = true;
            exchangeText.Text = string.Format(
                Localization.Localize("PRIVATE_GAME_EXCHANGE_POS"),
                $"<color=#ffff00>{Markup.Plain(detail.Text("name"))}</color>");
            _countdown = Run(CountDown());
        }
    }

    public void OnClickAgreeExchange()
    {
        HideQuestion();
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
        ResetInvitePos();
        matchSlots.FindAll(slot => slot.GetData() is not null).ForEach(slot => slot.CancelTimeMask());
    }

    /// <summary>The other has refused, or has taken his question back.</summary>
    public void OnCancelExchangePos(string push)
    {
        Log.Info(push);
        if (!changePositonObj.Active)
        {
            KoGameMainUIStart.Toast("refuse_pos_exchange");
        }

        OnSuccessExchangePos();
    }

    public void ResetInvitePos() => invitePos = NoSeat;

    private void HideQuestion()
    {
        _countdown?.Stop();
        changePositonObj.Active = false;
    }

    private IEnumerator CountDown()
    {
        for (int left = SecondsToAnswer; left > 0; left--)
        {
            exchangeTimeTips.Text = $"{left / 60:00}:{left % 60:00}";
            yield return Wait.Seconds(1);
        }

        changePositonObj.Active = false;
        ResetInvitePos();
    }
}
