using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>Something on the screen that hears messages and asks the back end.</summary>
public abstract class View : Base, IView
{
    /// <summary>The screen that the player sees. It asks for whatever belongs to no view.</summary>
    public static View? Present => UIContextMgr.getCurKoUIBehaviourObj().OrNull();

    /// <summary>The requests: <c>Ask(Http.ClaimMail(Sid, id), ShowGifts, asker: ClaimButton)</c>.</summary>
    protected static HttpModule Http => HttpModule.instance;

    /// <summary>The session with which most requests begin.</summary>
    protected static string Sid => UsersDataManager.instance.playUserData.sid;

    /// <summary>Which of the things that the view has shown in turn it shows now.</summary>
    internal int Page { get; private set; }

    /// <summary>The view that a part of it asks through. A cell soon shows another item, so it is its list's view.</summary>
    public static View? Of(Component part)
    {
        View? view = part.Object.GetInParents<View>();
        return view is ScrollableCell { Object.Parent: { } list } ? list.GetInParents<View>() : view;
    }

    /// <summary>
    /// Has the reply to a request taken up, unless this view has gone or shows something else by then.
    /// </summary>
    /// <param name="request">What a builder of <see cref="Http"/> has just sent.</param>
    /// <param name="take">Gets the reply's detail. A refusal is shown by the socket.</param>
    /// <param name="asker">
    /// The control that was pressed. It rests until the end, be it a reply, a refusal or a lost connection.
    /// </param>
    public void Ask(HqSocket.HqSocketMsg? request, Action<JToken>? take = null, Component? asker = null)
    {
        if (request is null)
        {
            return;
        }

        if (take is not null)
        {
            request.successCallBack += reply => take(Reply.Detail(reply));
        }

        request.question = new Question(Of(this) ?? this, asker?.Get<Touchable>());
    }

    /// <summary>
    /// The view goes over to something else, such as another tab: what it has asked so far is no longer of interest.
    /// </summary>
    public void TurnPage() => Page++;

    /// <inheritdoc/>
    public virtual void OnMessage(FacadeMessage message)
    {
        // A view hears only the messages that its class takes up.
    }
}
