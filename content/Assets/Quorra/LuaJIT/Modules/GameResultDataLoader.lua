-- Begins to gather the result of the match that has just ended.
GameResultDataLoader = {}

function GameResultDataLoader.StartLoader()
  local loader = import("KoGameResultDataLoader")()
  import("Quorra.GameManager").Instance.resultDataLoader = loader
  loader:SaveHeroDataBeforGetResultData()
  loader:GetResultData()
end
