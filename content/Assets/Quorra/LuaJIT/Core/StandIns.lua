-- Functions that the program calls and whose screens are not built yet. Each says so once and answers nothing.
-- A module that defines one wins; take its line out of here then.
local Log = import "Log"

local function standIn(module, ...)
  _G[module] = _G[module] or {}
  for _, name in ipairs { ... } do
    _G[module][name] = _G[module][name] or function()
      Log.WarnOnce(module .. "." .. name .. " is not built yet.")
    end
  end
end

-- Shop, bag and profile.
standIn("ShopGlobal", "LoadAndOpen", "GetReward")
standIn("InventoryGlobal", "LoadAndOpen")
standIn("HandleDataCommonCtrl", "GetCrestInfo", "GetCrestDataFromConfigById")
standIn("UserHeadFrameCtrl", "GetUserHeadFrame")
standIn("GameHttpMgr", "GetAccountInfo")
standIn("CommonUlities", "ShowShareWin")
