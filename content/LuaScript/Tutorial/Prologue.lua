-- The night on which the bell broke: five heroes fight the ancient god, and a curtain leads to the choice of the lead.

local Client, UI, Vector2, Vector3 = GameClient.Client, GameUI.UI, Engine.Vector2, Engine.Vector3
local Fight = Game.GameLuaInterface
local Prologue = class("Tutorial.Prologue")

local SWORD, MOON, PHOENIX, MOUNTAIN, KING, GOD = 8003, 8004, 8005, 8006, 8007, 9008
local LEVEL = 60
local BELL = Vector3(0, 3.4, 7.7) -- From the middle of the land, which glides under the fight.
local GOD_PLACE = Vector3(0, 0, 3)
local SIZE = 0.92
local DEPTH = 7 -- How far below the terrace the god comes from.
local FACE = 3.1 -- The height of the god's face at scale 1.

-- In the order of the team's slots. They stand at both sides of the god, so that they look at him and yet show their faces. The phoenix
-- comes late, and the mode puts her into the second slot.
local TEAM = {
    { id = KING, at = Vector3(-2.2, 0, 0.5), atOnTV = Vector3(-1.7, 0, 0.3) },
    { id = PHOENIX, at = Vector3(0, 0, -3), atOnTV = Vector3(-3.7, 0, -2.4) },
    { id = MOUNTAIN, at = Vector3(2.1, 0, 1.3), atOnTV = Vector3(1.9, 0, 0.3) },
    { id = SWORD, at = Vector3(-1.5, 0, -1.7), atOnTV = Vector3(-2.7, 0, -1) },
    { id = MOON, at = Vector3(1.5, 0, -1.7), atOnTV = Vector3(2.9, 0, -1) },
}

local function placeOf(member)
    return Engine.App.Television and member.atOnTV or member.at
end

local function towardsGod(place)
    local way = GOD_PLACE - place
    return Engine.Quaternion.FromAngles(0, math.deg(math.atan(way.X, way.Z)), 0)
end

local function newInfo(id)
    return GameClient.HeroInfo(id, 1, 0, LEVEL, 0, 0, 0, 1, nil)
end

-- While nobody talks, the fight fills the picture down to its lower edge.
local function leaveRoomForTalk(isTalking)
    Game.FightFraming.instance.Bottom = isTalking and (Engine.App.Television and 0.3 or 0.2) or 0.07
end

-- Holds the fight until the player has tapped: anywhere, or on the target if there is one.
local function say(speaker, line, target)
    local isHeard = false
    Game.GameManager.ins:HoldGame()
    leaveRoomForTalk(true)
    local step = GameUI.HelpParams()
    step.HeroID, step.Content, step.isLeft = speaker, line, speaker ~= GOD
    step.ShowAnchor = Vector2(0.5, 0)
    step.HideFinger = target == nil
    step.Next = function() isHeard = true end
    if target then
        wait(0.8) -- The view has to come to rest before the finger points.
        local face = target.characterHealth.hud:FaceIn(Engine.Camera.Main)
        step.ClickAnchor = face.Center
        step.FingerSize = 1.3 * face.Height * Engine.App.Height
    end
    GameUI.StoryGuideDialog.Show(step)
    wait(function() return isHeard end)
    UI.Help:CloseUI()
    leaveRoomForTalk(false)
    if not Game.GameManager.ins.gameIsOver then
        Game.GameManager.ins:ResumeHoldGame()
    end
end

local function shake(mode, count)
    mode:CameraShake(count, Vector3.One, Vector3.Zero, 0.08, 50, 0.2)
end

local function burst(effect, place)
    Game.Pool.SpawnEffect(ZorvPlugin.Update.UResources.Load("effect/" .. effect), place)
end

-- The loading page stays until the requests of the sign-in are answered, whose waiting tip would cover the poem.
local function awaitAnswers()
    wait(0.1) -- They follow the event that has started this script.
    local isAnswered = false
    Client.DataPack:AddCallBack(function() isAnswered = true end)
    wait(function() return isAnswered end)
end

local function loadTerrace()
    local game = Client.Game
    local team = GameClient.TeamInfo()
    team.Heros:Clear()
    for _, member in ipairs(TEAM) do
        member.info = newInfo(member.id)
        team.Heros:Add(member.info)
    end
    game.Mode = GameClient.GameMode.Tutorial
    game.MapInfo = GameClient.HelpMapInfo(Client.Campaign:GetNowHookCampaign().Data)
    game.GameInfo.Team = team
    game:StartTutorialGame("Prologue")
    wait(function() return GameUI.LoadingBar.IsLoaded end)
    GameUI.LoadBackgroundMenu.Ins.GoCamera.Active = false
    GameUI.BattlePages.EnterSight(true)
    return Game.GameModeTutorial.Ins
end

-- The guards stand above the lines.
local function recite(mode)
    local isOver = false
    Game.FightFraming.instance.Bottom = Engine.App.Television and 0.45 or 0.38
    mode:ShowPoem()
    UI.Dialog:GetBaseUI(GameUI.UIType.Dialog_AdventurePoem)._onDone = function() isOver = true end
    wait(function() return not GameUI.LoadingBar.IsShowing end)
    GameUI.TutorialSkipTip.Show(GameUI.SkipTutotialType.TutorialLevel)
    wait(function() return isOver end)
    GameUI.AdventurePoemDialog.Close()
    leaveRoomForTalk(false)
    UI.HUD:ShowUI()
end

local function placeGuards(mode)
    for slot, member in ipairs(TEAM) do
        local model = member.info.Data.Data.Prefab
        mode:PreloadHeros({ model })
        if member.id ~= PHOENIX then
            local body = Game.CharacterManager.Ins:InsCharacterFromPreload(model, placeOf(member), towardsGod(placeOf(member)))
            member.hero = Game.Hero.CreateHero(body, member.info, slot - 1)
            member.hero.characterAi.AI.Post = placeOf(member)
            Fight.MakeHeroNotDie(member.hero, true)
        end
    end
end

-- Moves the god's body through the terrace, from one height to another.
local function lift(god, from, to, seconds)
    local body, passed = god.characterRenderer.BodyScale, 0
    wait(function()
        passed = math.min(passed + Engine.Time.Delta, seconds)
        local way = passed / seconds
        body.LocalPosition = Vector3(0, from + (to - from) * way * way * (3 - 2 * way), 0)
        return passed == seconds
    end)
end

local function raiseGod(mode)
    local def = GameClient.EnemyDef(newInfo(GOD))
    mode:PreloadHeros({ def.HeroInfo.Data.Data.Prefab })
    local god = Game.Enemy.CreateEnemy(GOD_PLACE, Engine.Quaternion.FromAngles(0, 180, 0), def)
    god.transform.LocalScale = Vector3.One * SIZE
    Fight.MakeHeroNotDie(god, true)
    mode:ScreenColorMulti(2)
    shake(mode, 8)
    mode:StartRoutine(mode:ShowBossEffect(god))
    wait(0.9)
    god:ActiveSelf()
    Game.GameManager.ins:HoldGame()
    mode:SetCurrentBatchEnemy({ god }, 1)
    shake(mode, 14)
    lift(god, -DEPTH, 0, 1.8)
    wait(0.4)
    return god
end

local function strikeLast(mode, god)
    local member = TEAM[2]
    god.characterAi.AutoUseSkill = false -- He listens, and watches her come.
    wait(0.5)
    local phoenix = mode:CreateHero(member.info, placeOf(member), Vector3.Zero)
    member.hero = phoenix
    Fight.MakeHeroNotDie(phoenix, true)
    phoenix.characterAi.AutoUseSkill = false
    wait(2.2)
    say(PHOENIX, "都让开！指给我看，它在哪儿？", god)
    mode:ClearAllCD(phoenix)
    phoenix.characterSkill.skillSlots[0].index = 2 -- It is shown like the great skills, which are the third ones.
    Game.HighLightCamera.ins.Enable = true
    phoenix.characterSkill:UseSkill(0, god.transform.Position, false, nil, nil)
    wait(1.5)
    Game.GameManager.ins:HoldGame()
    Game.FightFraming.CloseIn(god, 1.3, true)
    burst("burst-fire", god.transform.Position)
    burst("flash", god.transform.Position + Vector3(0, FACE * SIZE / 2, -1))
    shake(mode, 14)
    wait(0.5)
    mode:StartRoutine(mode:ShowBossEffect(god))
    lift(god, 0, -DEPTH, 1.4)
    god.Object.Active = false
    Game.FightFraming.instance.Top = Engine.App.Television and 0.68 or 0.62 -- The bell is seen above the heroes.
    Game.GameManager.ins:GameWin(nil)
    wait(1.5)
end

local function breakBell(mode)
    local bell = Game.ArenaSpawn.Ins.Object:Child("Land").Place.Position + BELL
    for _, effect in ipairs({ "burst-metal", "burst-fire", "flash" }) do
        burst(effect, bell)
    end
    burst("bell-cracks", bell + Vector3(0, 0.1, -1.35))
    mode:StopAnimateCamera()
    shake(mode, 14)
    for _, member in ipairs(TEAM) do
        member.hero.characterRenderer.MainRenderer:Feel("worried", 20)
    end
    wait(1)
    say(MOON, "它把手缩回去了。……你们听，钟在裂。")
    GameUI.BlackScreenFade_Tutorial.Show()
    GameUI.BlackScreenFade_Tutorial.Ins:FadeOut(1.2)
    wait(1.4)
end

local function fight()
    awaitAnswers()
    local mode = loadTerrace()
    placeGuards(mode)
    recite(mode)
    wait(1.5)
    say(KING, "都退后。有东西从云海底下上来了。")
    local god = raiseGod(mode)
    say(GOD, "好亮……好吵……你们每天早上，是在叫谁？")
    Game.GameManager.ins.NotInBattle = false
    Game.GameManager.ins.AutoUseSkill = true
    god.characterAi.AutoFindPath = true
    wait(7)
    say(SWORD, "砍了这么多剑，它连一步都不退！")
    say(MOUNTAIN, "它朝钟伸手了！炽翎呢？")
    strikeLast(mode, god)
    breakBell(mode)
end

-- Closes whatever the fight has open and loads the court of the two leads.
local function leaveTerrace()
    GameUI.TutorialSkipTip.Close()
    UI.Help:CloseUI()
    UI.HUD:CloseUI()
    Engine.Time.Scale = 1
    Client.Game:CloseGame(GameUI.UISceneName.SCENE_CHOOSE_CHARACTER)
    wait(function() return not isnull(GameUI.ChooseHeroCamera.instance) end)
    wait(0.1)
    if UI.Dialog.CurrentDialog ~= GameUI.UIType.None then
        UI.Dialog:CloseUI()
    end
end

function Prologue:Play()
    Client.Script:RegisterTrigger(GameClient.EventEnum.TutorialLevel_END, self)
    self.steps = AppMain:Run(function()
        fight()
        leaveTerrace()
        GameUI.BlackScreen_Tutorial.Show()
        GameClient.AudioController.Instance:PlayBGM(GameClient.AudioName.Music_Tutorial, true)
    end, true)
end

-- The player skips.
function Prologue:OnEvent()
    AppMain:Stop(self.steps)
    AppMain:Run(function()
        GameUI.LoadingBar.Show(Client.Guide:GetTip(), nil)
        GameClient.AudioController.Instance:StopGuideAudio()
        leaveTerrace()
        GameUI.ChooseHeroBoard.Show(false)
    end, true)
end
