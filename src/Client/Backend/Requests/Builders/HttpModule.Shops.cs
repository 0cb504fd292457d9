/*
 * Builds the requests of the item shop, the rune shop and the backpack. Each method puts the
 * caller's sid and the chosen item into a command string, and Ask sends it and takes the
 * callbacks. No stock, price or balance is checked or changed here, so callers must update their
 * own data from the reply.
 */
using OnAfter = HqSocket.CallAfterFun;
using OnBefore = HqSocket.CallBeforFun;
using OnRefusal = HqSocket.CallBackError;
using OnReply = HqSocket.CallBackData;
using Request = HqSocket.HqSocketMsg;

/// <content>The shops and the backpack.</content>
public sealed partial class HttpModule
{
    public Request? GetShopInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetShopInfo?sid={sid}", callBefore, callBack, callAfter, err);

    /// <summary>The back end knows the item's type and the shop's version: neither is sent.</summary>
    public Request? BuyShopItem(
        string sid, int id, int num, int cost, int index, int type, int version,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask(
            $"BuyShopItem?sid={sid}&id={id}&num={num}&cost={cost}&index={index}",
            callBefore, callBack, callAfter, err);

    public Request? GetShopRuneInfo(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetShopRuneInfo?sid={sid}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// Only the type is sent: neither a count nor a cost goes with it, unlike in BuyShopItem.
    /// </summary>
    public Request? BuyShopRune(
        string sid, int type,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"BuyShopRune?sid={sid}&type={type}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// The backpack is called Bag in the commands: this sends GetBagInfo, and the two methods below
    /// send UseBagItem and SellBagItem.
    /// </summary>
    public Request? GetBackpackData(
        string sid,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"GetBagInfo?sid={sid}", callBefore, callBack, callAfter, err);

    /// <summary>
    /// Takes the same arguments as SellBackpackReward, in the same order, so only the method chosen
    /// decides whether num pieces are used or sold.
    /// </summary>
    public Request? UseBackpackReward(
        string sid, int id, int num,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"UseBagItem?sid={sid}&id={id}&num={num}", callBefore, callBack, callAfter, err);

    public Request? SellBackpackReward(
        string sid, int id, int num,
        OnBefore? callBefore = null, OnReply? callBack = null, OnAfter? callAfter = null, OnRefusal? err = null)
        => Ask($"SellBagItem?sid={sid}&id={id}&num={num}", callBefore, callBack, callAfter, err);
}
