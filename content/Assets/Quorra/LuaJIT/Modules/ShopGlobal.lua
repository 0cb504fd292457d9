-- The shop, and what follows every purchase.
local Ko_GameShopContext = import "Ko_GameShopContext"
local Utile = import "Utile"

ShopGlobal = {}

-- The lobby has the catalogue since it opened, and the screen asks for what is new.
function ShopGlobal.LoadAndOpen()
  Utile.OnShop()
end

function ShopGlobal.GetReward(reply)
  Ko_GameShopContext.TakePurchase(reply)
end
