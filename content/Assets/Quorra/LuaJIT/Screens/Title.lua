local ArrangedMatch = import "ArrangedMatch"
local AudioManager = import "AudioManager"
local CommonData = import "CommonData"
local KoPOPWINMgr = import "KoPOPWINMgr"
local KoPOPWindowUI = import "KoPOPWindowUI"
local Preferences = import "Preferences"
local PublicDataManager = import "PublicDataManager"
local PublicGameData = import "PublicGameData"
local UserProcalWinContext = import "UserProcalWinContext"
local ZanraGameTitleStart = import "ZanraGameTitleStart"

local Title = Behaviour()

local replies = { login = 2007, sdkLogin = 2008, scripts = 2211 }

function Title:Open()
  local title = self.args.title
  PublicDataManager.isFirstLoginGame = false
  AudioManager.Instance:PlayBGMLogin()

  title:SetNewOrOldLogin()
  title:UpdateUI()
  title:SetInputShow(PublicGameData.isOpenSDK ~= 1)
  -- The login reads only the copies of the two fields, and remembered texts were never typed.
  title:OnLogAccountInputValueChange(true)
  title:OnLogPwdInputValueChange(true)

  -- Friends' servers come and go while somebody looks at the list.
  ZanraGameTitleStart.instance:SetRefreshCallBack(function()
    if alive(title) then title:UpdateGameServerInfo() end
  end)

  EventManager.AddListener(replies.scripts, self, self.OnScripts)
  EventManager.AddListener(replies.login, self, function(_, text)
    title:OnSuccessLogin(text)
    self:RejoinMatch(text)
  end)
  EventManager.AddListener(replies.sdkLogin, self, function(_, text)
    title:OnSuccessSDKLogin(text)
    self:RejoinMatch(text)
  end)

  if Preferences.Current:Get(CommonData.getUserPro, "") == CommonData.UserReadOK then
    self:Announce()
  else
    EventManager.AddListener("Agreement_Accepted", self, self.Announce)
    KoPOPWINMgr.ShowPOPWin(UserProcalWinContext(false))
  end
end

-- News is shown once, so that one press logs in. The platform's login begins when the announcement closes.
function Title:Announce()
  if PublicGameData.isOpenSDK == 1 or PublicGameData.notice ~= Preferences.Current:Get("ReadNotice", "") then
    Preferences.Current:Set("ReadNotice", PublicGameData.notice)
    self.args.title:Run(self.args.title:ShowAnnounceWaitingFrame(), "ShowAnnounceWaitingFrame")
  end
end

function Title:OnScripts(text)
  self.args.title:ParseLuaServerInfo(text)
  self.args.title:ParseLuaServerInfoAfter()
end

-- For an account whose match is still being played the title opens no lobby.
function Title:RejoinMatch(login)
  if Network.Detail(login).ingame == 1 then
    self.args.title:ClearUIContext()
    self.args.title:AddTimeEvent()
    ArrangedMatch.Rejoin(login)
  end
end

function Title:ShowAgreement()
  KoPOPWINMgr.ShowPOPWin(UserProcalWinContext(true))
end

function Title:PlayOffline()
  ZanraGameTitleStart.instance:OnClickAIEnter()
end

-- The server wants a newer game, which the launcher fetches.
function Title:OpenLoad()
  KoPOPWindowUI.instance:ProcessMethod("LoadTitle")
end

function Title:CancelLoad()
  ZanraGameTitleStart.instance:CancelLoad()
end

-- The bundles are closed. Reading them anew is all the repair there is without the launcher.
EventManager.AddListener("Title_Repairing", "Title", function()
  ZanraGameTitleStart.instance:RepairUpdateSuccess()
end)

return Title
