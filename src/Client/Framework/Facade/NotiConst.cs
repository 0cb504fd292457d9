/// <summary>The names of the facade's messages. Whoever sends and hears them uses the texts as they stand.</summary>
public static class NotiConst
{
    /// <summary>
    /// AppFacade binds StartUpCommand to this name when the facade is created, sends it from
    /// StartUp and then removes the command. While the command is bound, views registered for this
    /// name are not told.
    /// </summary>
    public const string StartUp = "StartUp";
    public const string DispatchLuaMessage = "DispatchLuaMessage";

    /// <summary>
    /// Constants are copied into the code that uses them at compile time, so after a change of text
    /// each assembly that refers to it has to be built again.
    /// </summary>
    public const string Message_Error = "Message_Error";

    public const string ReadyGoIntoGame = "ReadyGoIntoGame";
    public const string CheckVersionStart = "CheckVersionStart";
    public const string CheckingVersion = "CheckingVersion";
    public const string CheckVersionEnd = "CheckVersionEnd";
    public const string UpdateReady = "UpdateReady";
    /// <summary>
    /// AppView listens to this name and to UpdateExtract, UpdateDownload and UpdateProgress. It
    /// keeps the body's text, or the empty text for a null body, so the latest of the four wins.
    /// Binding a command to one of them would cut AppView off from it.
    /// </summary>
    public const string UpdateMessage = "UpdateMessage";
    public const string UpdateExtract = "UpdateExtract";
    public const string UpdateDownload = "UpdateDownload";
    /// <summary>
    /// Names are compared as whole texts, so AppView hears this one but not UpdateProgressValue,
    /// although that begins with the same letters.
    /// </summary>
    public const string UpdateProgress = "UpdateProgress";
    public const string UpdateLoadInfo = "UpdateLoadInfo";
    public const string UpdateLoadException = "UpdateLoadException";
    public const string UpdateProgressValue = "UpdateProgressValue";
    public const string LoadTotalBytes = "LoadTotalBytes";
    public const string UpdateSuccess = "UpdateSuccess";
    public const string UpdateFailed = "UpdateFailed";
    public const string UpdateNeed = "UpdateNeed";
    public const string UpdateNoNeed = "UpdateNoNeed";
    public const string UnpackedNeed = "UnpackedNeed";
    public const string UnpackedSuccess = "UnpackedSuccess";
    public const string UnpackedProgress = "UnpackedProgress";
    /// <summary>
    /// A key of its own beside UnpackedProgress: a view that wants both has to register both.
    /// </summary>
    public const string UnpackedProgressValue = "UnpackedProgressValue";

    /// <summary>
    /// The comparison heeds case, so "Update_topmain_" here, "TopMain_" and the "Topmain_" of
    /// Topmain_UpdateAllUI are three different beginnings.
    /// </summary>
    public const string Update_topmain_SecondTEXT = "Update_topmain_SecondTEXT";
    public const string Update_topmain_TitleTEXT = "Update_topmain_TitleTEXT";
    public const string Update_topmain_cancelMatch = "Update_topmain_cancelMatch";

    /// <summary>
    /// Not interchangeable with Update_topmain_cancelMatch or TopMain_CancleMatchInfo. Each is a
    /// separate key, and a message sent under one reaches nobody who registered only for another.
    /// </summary>
    public const string TopMain_CamcelMatch = "TopMain_CamcelMatch";
    public const string TopMain_MailNewShow = "TopMain_MailNewShow";
    public const string TopMain_MailNewHide = "TopMain_MailNewHide";
    public const string TopMain_FriendNewShow = "TopMain_FriendNewShow";
    public const string TopMain_FriendNewHide = "TopMain_FriendNewHide";
    /// <summary>
    /// The text is "TopMain_HideButton", without the "Return" of the constant's name. Whoever
    /// writes the name as a literal has to use the text, since the constant's own name would match
    /// no registration made through it.
    /// </summary>
    public const string TopMain_HideReturnButton = "TopMain_HideButton";
    /// <summary>
    /// Unlike its counterpart above, the text here equals the constant's name.
    /// </summary>
    public const string TopMain_ShowReturnButton = "TopMain_ShowReturnButton";
    public const string TopMain_SetScenceName = "TopMain_SetScenceName";
    public const string TopMain_UserInfoIn = "TopMain_UserInfoIn";
    public const string TopMain_UserInfoOut = "TopMain_UserInfoOut";
    public const string TopMain_AllBtnIn = "TopMain_AllBtnIn";
    public const string TopMain_AllBtnOut = "TopMain_AllBtnOut";
    public const string TopMain_SceneInfoIn = "TopMain_SceneInfoIn";
    public const string TopMain_SceneInfoOut = "TopMain_SceneInfoOut";
    /// <summary>
    /// This and TopMain_ReturnBtnInactive are two keys, not one key with a flag in the body, so a
    /// view that follows both states registers both.
    /// </summary>
    public const string TopMain_ReturnBtnActive = "TopMain_ReturnBtnActive";
    public const string TopMain_ReturnBtnInactive = "TopMain_ReturnBtnInactive";
    public const string TopMain_TitleName = "TopMain_TitleName";
    public const string TopMain_MetalActive = "TopMain_MetalActive";
    public const string TopMain_MetalInactive = "TopMain_MetalInactive";
    /// <summary>
    /// Has no inactive counterpart in this list, unlike the ReturnBtn and MetalActive names.
    /// </summary>
    public const string TopMain_AddBtnActive = "TopMain_AddBtnActive";
    public const string TopMain_UIBodyShow = "TopMain_UIBodyShow";
    public const string TopMain_UIBodyHide = "TopMain_UIBodyHide";
    public const string TopMain_UpdateMetal = "TopMain_UpdateMetal";
    /// <summary>
    /// Written with a small "m" after "Top"; a lookup for "TopMain_UpdateAllUI" would find nothing.
    /// </summary>
    public const string Topmain_UpdateAllUI = "Topmain_UpdateAllUI";
    public const string TopMain_CancleMatchInfo = "TopMain_CancleMatchInfo";

    public const string SetEffectCameraActive = "SetEffectCameraActive";
    public const string SetEffectCameraInactive = "SetEffectCameraInactive";
    public const string NewPlayerCameraActive = "NewPlayerCameraActive";
    public const string MyCharacterNewPlayerEffectActive = "MyCharacterNewPlayerEffectActive";
    /// <summary>
    /// Also the ending of MyCharacterNewPlayerEffectActive, yet neither message reaches listeners
    /// of the other.
    /// </summary>
    public const string NewPlayerEffectActive = "NewPlayerEffectActive";
    public const string ChatTabWorldNew = "ChatTabWorldNew";
    public const string ChatTabFriendNew = "ChatTabFriendNew";
    public const string GameResultChangeSceneMask = "GameResultChangeSceneMask";
    public const string UpdateGameMainShowModel = "UpdateGameMainShowModel";
    public const string HideGameMainShowModel = "HideGameMainShowModel";
    public const string MyCharacterModelActive = "MyCharacterModelActive";
    /// <summary>
    /// Has no underscore after "TopMain", so code that sorts names by the prefix "TopMain_" would
    /// pass it by.
    /// </summary>
    public const string TopMainNewUserNewMark = "TopMainNewUserNewMark";
    public const string UpdateShopDetailModel = "UpdateShopDetailModel";

    public const string TopMain_NewGTitle = "TopMain_NewGTitle";
    public const string TopMain_PrerogativeUI = "TopMain_PrerogativeUI";

    public const string UserHeadChange = "UserHeadChange";
    public const string UserFrameChange = "UserFrameChange";
    public const string UserGTitle = "UserGTitle";
    public const string ShowBigHornChatMsg = "ShowBigHornChatMsg";
    public const string HideBigHornChatMsg = "HideBigHornChatMsg";
    public const string FinishOneBigHorn = "FinishOneBigHorn";
    public const string UpdateTopMainPing = "UpdateTopMainPing";
    public const string LevelUp = "LevelUp";
    public const string LevelInited = "LevelInited";

    public const string Match_3V3Slot_Panel_SetPlayerConnect = "Match_3V3Slot_Panel_SetPlayerConnect";
    public const string Match_3V3Slot_Panel_SetPlayerSlot = "Match_3V3Slot_Panel_SetPlayerSlot";
    public const string Match_Panel_SlotUpdate = "Match_Panel_SlotUpdate";
    public const string Match_Panel_StartGame = "Match_Panel_StartGame";
    /// <summary>
    /// Whatever the text suggests, the facade starts no enumerator for it: the command or the views
    /// run to their end before SendMessageCommand returns.
    /// </summary>
    public const string Match_Panel_IEnumerator_Slider_Down = "Match_Panel_IEnumerator_Slider_Down";
    public const string Match_Panel_Hiding_Slider = "Match_Panel_Hiding_Slider";
    public const string Match_Panel_Init_3V3Guide_Panel = "Match_Panel_Init_3V3Guide_Panel";
    public const string Match_Panel_Init_3V3Guide_ChangBtnListen = "Match_Panel_Init_3V3Guide_ChangBtnListen";
    public const string Match_Panel_Init_3V3Guide_RevertBtnListen = "Match_Panel_Init_3V3Guide_RevertBtnListen";
    public const string Match_Invite_NumberDown = "Match_Invite_NumberDown";
    public const string Match_ChangePos_NumberDown = "Match_ChangePos_NumberDown";
    /// <summary>
    /// The small letters after "Match_" belong to the key, here and in Match_marquee_contxt.
    /// </summary>
    public const string Match_invalid_content = "Match_invalid_content";
    public const string Match_marquee_contxt = "Match_marquee_contxt";

    /// <summary>
    /// Spelled "Curret", while Story_CancelSelectCurrentChapter has "Current"; neither name can be
    /// made from the other by swapping the verb.
    /// </summary>
    public const string Story_NoticeSelectCurretChapter = "Story_NoticeSelectCurretChapter";
    public const string Story_CancelSelectCurrentChapter = "Story_CancelSelectCurrentChapter";
    public const string Story_PlayStoryPassEffect = "Story_PlayStoryPassEffect";
    /// <summary>"{0}" stands for the chapter.</summary>
    public const string Story_GetStroyAfter = "Story_GetStroy{0}After";
    /// <summary>
    /// Complete as it stands, whereas Story_GetStroyAfter is a pattern: it must be formatted with a
    /// chapter first, so chapter 3 gives "Story_GetStroy3After". Sender and listener have to format
    /// it alike.
    /// </summary>
    public const string Story_InfoTagShow = "Story_InfoTagShow";
    public const string Story_InfoTagHide = "Story_InfoTagHide";

    public const string Computer_SelectFightingHero = "Computer_SelectFightingHero";
    public const string Computer_OnChangedPlayerSkin = "Computer_OnChangedPlayerSkin";
    public const string Computer_MarkedPlayer = "Computer_MarkedPlayer";
    public const string Computer_OnGetPlayerNameInfo = "Computer_OnGetPlayerNameInfo";

    public const string Function_Edit_TagChange = "Function_Edit_TagChange";

    public const string Friend_GetAgreeFriend = "Friend_GetAgreeFriend";
    public const string Friend_ChangeName = "Friend_ChangeName";

    /// <summary>
    /// Begins with "Frined_", so it does not fall under the "Friend_" prefix of its neighbours.
    /// </summary>
    public const string Frined_DeletFriend = "Frined_DeletFriend";

    public const string Friend_UpdateNewApply = "Friend_UpdateNewApply";

    public const string Shop_SetShopInnerTabIndex = "Shop_SetShopInnerTabIndex";
    public const string Shop_UpdateToolsPage = "Shop_UpdateToolsPage";

    /// <summary>
    /// Starts with "GameShop_", apart from the "Shop_" names above and
    /// Shop_UpdatePrerogativeRedMark further down.
    /// </summary>
    public const string GameShop_ItemBuySuccess = "GameShop_ItemBuySuccess";

    public const string Barrage_StopTranslating = "Barrage_StopTranslating";
    public const string Barrage_RestartTranslating = "Barrage_RestartTranslating";

    public const string End_Share = "End_Share";

    public const string SkillMgr_UpdateSkillpoint = "SkillMgr_UpdateSkillpoint";
    public const string SkillMgr_SelectSkillSlotToggle = "SkillMgr_SelectSkillSlotToggle";

    public const string AdvanceTrain_GetReward = "AdvanceTrain_GetReward";
    public const string AdvanceTrain_ReUpdateUI = "AdvanceTrain_ReUpdateUI";

    public const string TeamReady_FriendStatusUpdate = "TeamReady_FriendStatusUpdate";
    public const string TeamReady_FriendGuildMemberUpdate = "TeamReady_FriendGuildMemberUpdate";
    /// <summary>
    /// Distinct from TeamReady_FriendStatusUpdate; the added "Change" makes it a key with its own
    /// listeners.
    /// </summary>
    public const string TeamReady_FriendStatusChangeUpdate = "TeamReady_FriendStatusChangeUpdate";
    public const string TeamReady_MatchContinue = "TeamReady_MatchContinue";
    public const string TeamReady_MatchRemoveTeam = "TeamReady_MatchRemoveTeam";
    public const string TeamReady_MatchWaitAllMemberInRoom = "TeamReady_MatchWaitAllMemberInRoom";
    public const string TeamReady_Room_ExchangePosApply = "TeamReady_Room_ExchangePosApply";
    public const string TeamReady_Room_CancelExchangePos = "TeamReady_Room_CancelExchangePos";
    public const string TeamReady_Room_RefuseContinueMatch = "TeamReady_Room_RefuseContinueMatch";
    public const string TeamReady_TeamInfoListUpdate = "TeamReady_TeamInfoListUpdate";
    public const string TeamReady_ForwardTeamInfo = "TeamReady_ForwardTeamInfo";

    public const string GameClub_Notice = "GameClub_Notice";
    public const string GameClub_ApplyRedMark = "GameClub_ApplyRedMark";

    public const string Shop_UpdatePrerogativeRedMark = "Shop_UpdatePrerogativeRedMark";

    public const string ZanraGameTitle_GetServerUserInfo = "ZanraGameTitle_GetServerUserInfo";
    public const string ZanraGameTitle_RefreshSDKLogin = "ZanraGameTitle_RefreshSDKLogin";

    /// <summary>
    /// A message's body is a plain object and this table fixes no type for it, so for each name
    /// here the sender and the receivers have to agree on what it carries, null included.
    /// </summary>
    public const string GameData_Clear = "GameData_Clear";
}
