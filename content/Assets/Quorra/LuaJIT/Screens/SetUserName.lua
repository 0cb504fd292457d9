local CommonFunc = import "CommonFunc"
local HttpModule = import "HttpModule"
local Localization = import "Localization"
local UsersDataManager = import "UsersDataManager"
local Utile = import "Utile"
local ZanraGameInit = import "ZanraGameInit"
local ZanraGame_Title = import "ZanraGame_Title"

local SetUserName = Behaviour()

local lastHead = 27
local mostDraws = 50

function SetUserName:OnStart()
  local window = self.args.window
  for head = 0, lastHead do
    local slot = window.Slot:CopyTo(window.UIGrid, "Head" .. head)
    slot:SetData(head)
    if head == 0 then slot:Select() end
  end
  -- Whoever has just named his account means that name.
  local field = window.NameInput
  field.Text = UsersDataManager.instance.LoginAccount
  if field.Text == "" or not CommonFunc.CheckGreenWord(field.Text) then self:Suggest() end
end

-- The field refuses what is too long, and so may refuse a drawn name.
function SetUserName:Suggest()
  local field = self.args.window.NameInput
  local before = field.Text
  for _ = 1, mostDraws do
    field.Text = Utile.GetRandomName()
    if field.Text ~= before then return end
  end
end

function SetUserName:Confirm()
  local window = self.args.window
  local name = window.NameInput.Text:match("^%s*(.-)%s*$")
  local fault = name == "" and "GameInit02" or not CommonFunc.CheckGreenWord(name) and "checkillChar"
    or window:WasCut() and "FIRST_NAME_CUT"
  self.args.hint.Text = fault and Localization.Localize(fault) or ""
  if not fault then
    local account = UsersDataManager.instance
    self:Ask(HttpModule.instance:SetUserName(account.playUserData.sid, name, account.headID), function(_, reply)
      ZanraGameInit.TakeName(reply)
      ZanraGame_Title.instance:EnterLobby()
    end, self.args.ok)
  end
end

return SetUserName
