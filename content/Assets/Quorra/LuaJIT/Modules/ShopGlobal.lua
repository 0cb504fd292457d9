-- The shop, and what follows every purchase.
local Ko_GameShopContext = import "Ko_GameShopContext"

ShopGlobal = { LoadAndOpen = StandIn "ShopGlobal.LoadAndOpen" }

function ShopGlobal.GetReward(reply)
  Ko_GameShopContext.TakePurchase(reply)
end
