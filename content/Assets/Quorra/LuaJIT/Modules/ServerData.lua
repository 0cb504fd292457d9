local PublicGameData = import "PublicGameData"

ServerData = {}

-- Looked up each time, because every refresh of the list replaces its records.
function ServerData.currentServer()
  local recommended, first
  for _, server in each(PublicGameData.gameServerDataList) do
    if server.id == PublicGameData.selectServerID then return server end
    recommended = recommended or (server.recemmend and server)
    first = first or server
  end
  return recommended or first
end

function ServerData.Clear()
  PublicGameData.selectServerID = 0
end
