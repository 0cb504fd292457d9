-- The lobby's main screen: what it asks the back end for when it is shown, and the character in its middle.
local ArrangedMatch = import "ArrangedMatch"
local CharacterDataManager = import "CharacterDataManager"
local GameShopTool = import "GameShopTool"
local GameProfitLoginCtrl = import "GameProfitLoginCtrl"
local GamePromotionCtrl = import "GamePromotionCtrl"
local HttpModule = import "HttpModule"
local KoSkinOutTimeWin = import "KoSkinOutTimeWin"
local Ko_GameShopContext = import "Ko_GameShopContext"
local SchemeMgr = import "SchemeMgr"
local UsersDataManager = import "UsersDataManager"

local GameMain = Behaviour()

-- Without a session the lobby was opened by a developer, and there is nobody to ask.
local function session()
  local sid = UsersDataManager.instance.playUserData.sid
  return sid ~= "" and sid or nil
end

function GameMain:Open()
  local screen = self.args.screen
  if session() then
    screen:GetAllPlayers()
    UsersDataManager.instance:AskAnew()
    HttpModule.instance:GetSkillData(nil, function(reply) screen:OnSuccessGetSkillData(reply) end)
    HttpModule.instance:GetShopInfo(session(), nil, Ko_GameShopContext.ShopInfo)
    GameShopTool.Instance:GetFragShopInfo(false, 1)
  end
  self:Reopen()
end

function GameMain:Reopen()
  local screen = self.args.screen
  screen:FunSwitch()
  screen:CheckDoubleCoinExp()
  self:OnUpdateGameMainModel()
  if session() then
    HttpModule.instance:GetInGameGuideInfo(session(), nil, function(reply) screen:OnSuccessGetInGameGuideInfo(reply) end)
    -- In a match nobody hears that he was let in or put out.
    HttpModule.instance:GetGuildInfo(session(), 0)
    self:FollowLink()
    screen:GetTimedLogin()
    GameProfitLoginCtrl.GetProfitLoginInfo()
    if Guides.TakeFirstFight() then screen:OnClickEnterGuideGame() end

    if GamePromotionCtrl.IfShowPromotionTwice then
      GamePromotionCtrl.GetPromotionInfo(function()
        GameActivityCtrl.CheckIfAllNotShow = GamePromotionCtrl.CheckIfAllNotShow
      end)
    end

    -- Replies come in order, so the owned characters are known by this one.
    screen:GetGameMainInfo(function()
      self:OnUpdateGameMainModel()
      self:AskForWins()
      screen:ShowCreditTip()
      KoSkinOutTimeWin.TellOfTheNext()
    end)
  end
end

-- Until he has played a little, no window greets a newcomer. The way to the tutorial stays until he has had all that it
-- gives.
function GameMain:OnGuideInfo(text)
  local detail, screen = Network.Detail(text), self.args.screen
  if detail.invited == 1 then screen:FirstGoGuideActiveTrue() else screen:FirstGoGuideActiveFalse() end
  if detail.newcomer == 0 then Guides.EndTutorial() end
end

-- The link that has opened the game may lead to a match to watch.
function GameMain:FollowLink()
  local links = SchemeMgr.GetIns()
  local room = links and links:UseRoomGuid() or ""
  if room ~= "" then ArrangedMatch.WatchRoom(room) end
end

-- The skin that the player has chosen, or else that of the first character whom he can play.
local function shownSkin()
  local account, catalogue = UsersDataManager.instance, CharacterDataManager.instance
  local skin = catalogue:GetSkinDataByID(account.ShowLobbyCharacterID)
  local held, owner = account.HeldCharacters, skin and account:GetPlayerById(skin.playerID)
  if #held > 0 and (not owner or account:CheckSkinIsOutTime(skin.id)) then
    local first = owner and owner.IsOwnerCharacter and owner or held[0]
    skin = account:GetSkinData(first) or catalogue:GetFirstSkinData(first.characterID)
    account.ShowLobbyCharacterID = skin.id
  end
  return skin
end

function GameMain:OnUpdateGameMainModel()
  local skin = shownSkin()
  if skin and skin.id ~= self.shown then
    self.shown = skin.id
    self.args.screen:UpdateUI()
  end
  if skin then
    UsersDataManager.ShowUserInfoCharacterID = skin.id
    self.args.figure:Show(skin.model)
  end
end

function GameMain:OnHideGameMainModel()
  self.shown = nil
  self.args.figure:Show(0)
end

function GameMain:OnGameClubApplyMark()
  self.args.screen:ShowClubRedMark()
end

function GameMain:AskForWins()
  local screen, skin = self.args.screen, shownSkin()
  if skin then
    self:Ask(HttpModule.instance:GetPlayerGameInfo(session(), skin.playerID), function(_, reply)
      screen:OnSuccessGetInfo(reply)
    end)
  end
end

return GameMain
