-- The settings: every control shows one value of GlobalConfigureManager, and changes it at once.
local AudioManager = import "AudioManager"
local Options = import "GlobalConfigureManager"
local Slider = import "Slider"
local Toggle = import "Toggle"

local Settings = Behaviour()

-- Each has a line of its name.
local matchOptions = { "SET_PLAY_HELPER", "BLOCK_CHAT_EMO" }
local viewOptions = {
  "SET_OPPONENT_GRAY", "SHOW_MARKS", "SHOW_BURST_SKILL_AREA", "SHOW_ALL_EFFECTS", "OPEN_FRIEND_BARRAGE", "SimpleScene",
}

local function join(control, property, option, apply)
  control[property] = Options[option]
  control.Changed:Add(function(value)
    Options[option] = value
    if apply then apply(value) end
  end)
end

local function switch(line, option, apply) join(line:Find("Switch"):Get(Toggle), "IsOn", option, apply) end

local function slider(line, option, apply) join(line:Find("Slider"):Get(Slider), "Value", option, apply) end

-- The sound manager takes its switches as they are stored: 0 is on.
function Settings:OnStart()
  local music, effects = self.args.sound:Find("Music"), self.args.sound:Find("Effects")
  local audio = AudioManager.Instance
  switch(music, "OPEN_BACKGROUND_MUSIC", function(isOn)
    -- The sound manager would repeat the present song for ever.
    if isOn then Game.PlayLobbySound() else audio:PlayBGM(1) end
  end)
  slider(music, "SET_BACKGROUND_MUSIC_VOLUME", function(volume) audio.AudioSourceVolume = volume end)
  switch(effects, "OPEN_ENVIRONMENT_MUSIC", function(isOn) audio:SetIsPlayEffect(isOn and 0 or 1) end)
  slider(effects, "SET_ENVIRONMENT_MUSIC_VOLUME", function(volume) audio.Effect_volumn = volume end)
  for _, option in ipairs(matchOptions) do switch(self.args.match:Find(option), option) end
  for _, option in ipairs(viewOptions) do switch(self.args.view:Find(option), option) end

  -- What is stored is that the stick stays in its place; the player is asked whether it follows his finger.
  local stick = self.args.match:Find("SET_JOYSTICK/Switch"):Get(Toggle)
  stick.IsOn = not Options.SET_JOYSTICK
  stick.Changed:Add(function(follows) Options.SET_JOYSTICK = not follows end)
end

return Settings
