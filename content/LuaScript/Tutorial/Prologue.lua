-- The night on which the bell broke: five heroes fight the ancient god, and a curtain leads to the choice of the lead.
-- Where all stand and from where one sees them is said in scenes/Prologue.xml, whose marks and shots this script names.

local Client, UI, Vector2, Vector3 = GameClient.Client, GameUI.UI, Engine.Vector2, Engine.Vector3
local Fight = Game.GameLuaInterface
local Prologue = class("Tutorial.Prologue")

local SWORD, MOON, PHOENIX, MOUNTAIN, KING, GOD = 8003, 8004, 8005, 8006, 8007, 9008
local LEVEL = 60
local GOD_PLACE = Vector3(0, 0, 3)
local SIZE = Engine.App.Television and 0.92 or 0.96 -- A high picture has room for him.
local GUARD_SIZE = 1.25 -- They would be tiny before him.
local FACE = 3.1 -- The height of the god's face at scale 1.
local ALOFT = GOD_PLACE + Vector3(0, 2.4, 0)
local BELL = Vector3(0, 3.4, 10.6)
local BEFORE_BELL = BELL - Vector3(0, 2.4, 4.9) -- He has room to reel.
local BLACK, CLEAR = Engine.Color(0.06, 0, 0.1, 0.92), Engine.Color(0, 0, 0, 0)
local LIGHT, DARK = Engine.Color(1, 0.72, 0.4), Engine.Color(0.42, 0.02, 0.08)

local function onTV(there, elsewhere)
    return Engine.App.Television and there or elsewhere
end

-- In the order of the team's slots, with the side of the picture on which each shines. The phoenix comes late, and the mode puts her into the second slot.
local TEAM = {
    { id = KING, side = "Left" },
    { id = PHOENIX, side = "Left" },
    { id = MOUNTAIN, side = "Right" },
    { id = SWORD, side = "Right" },
    { id = MOON, side = "Left" },
}

local stage

local function newInfo(id)
    return GameClient.HeroInfo(id, 1, 0, LEVEL, 0, 0, 0, 1, nil)
end

-- For each of the team who is there.
local function forTeam(act)
    for slot, member in ipairs(TEAM) do
        if member.hero then
            act(member, slot)
        end
    end
end

-- The others give the phoenix room.
local function postOf(slot)
    return (TEAM[2].hero and "Beside" or "Post") .. slot
end

local function hideTeam()
    forTeam(function(member) stage:Hide(member.hero) end)
end

local function showPosts(shot)
    forTeam(function(member, slot) stage:Put(member.hero, postOf(slot)) end)
    stage:Show(shot)
end

local function surround()
    forTeam(function(member, slot) stage:Put(member.hero, "Round" .. slot) end)
    stage:Show("Round")
end

local function feel(expression, seconds)
    forTeam(function(member) stage:Feel(member.hero, expression, seconds) end)
end

-- The player doesn't know them yet. Nothing else of the HUD is shown over the film.
local function nameBelow(member)
    member.hero.characterHealth.hud:ShowNameBelow(member.info.Data.Data.Name, UI.Dialog.Place, 1.25)
end

local function nameTeam()
    forTeam(nameBelow)
end

local function hideNames()
    forTeam(function(member) member.hero.characterHealth.hud:HideHud() end)
end

-- Shows one of them near the viewer.
local function showNear(member, shot)
    hideNames()
    hideTeam()
    stage:Put(member.hero, "Near" .. member.side)
    stage:Show(shot)
end

-- The rules rest. What one sees is said here.
local function hold()
    Game.GameManager.ins:HoldGame()
    UI.HUD:CloseUI()
end

local function burst(effect, place)
    return Game.Pool.SpawnEffect(ZorvPlugin.Update.UResources.Load("effect/" .. effect), place)
end

-- The name of the god or a hero while he has the picture to himself.
local sign

local function hideSign()
    if sign then
        Game.Pool.DespawnHUD(sign)
        sign = nil
    end
end

local function showSign(template, name)
    hideSign()
    sign = Game.Pool.SpawnHUD(ZorvPlugin.Update.UResources.Load("UI/HUD/" .. template), UI.Dialog.Place)
    sign.Place.LocalScale = Vector3.One
    sign:GetBelow(Engine.Text).Value = name
    return sign:GetBelow(Engine.Text).Place.Parent
end

-- His name stands on the side that he leaves free.
local function showName(member)
    local side = member.side == "Left" and -1 or 1
    showSign("Champion", member.info.Data.Data.Name).AnchoredPosition = onTV(Vector2(-700 * side, -40), Vector2(-390 * side, -330))
end

-- Calls for each frame with the share of the time that has passed, which begins and ends gently.
local function over(seconds, change)
    local passed = 0
    wait(function()
        passed = math.min(passed + Engine.Time.Delta, seconds)
        local way = passed / seconds
        change(way * way * (3 - 2 * way))
        return passed == seconds
    end)
end

local function awaitBlow()
    wait(function() return stage.HasLanded end)
end

local function awaitCalm()
    wait(function() return stage.IsOver end)
end

-- Each guard has a moment of his own, in which he strikes the god before everybody's eyes.
local function letGuardsShine(god)
    hideNames()
    local last
    for _, slot in ipairs({ 1, 3, 5, 4 }) do
        local member = TEAM[slot]
        if last then
            stage:Send(last.hero, "Away" .. last.side)
        else
            hideTeam()
        end
        stage:Show("Shines" .. member.side)
        stage:Enter(member.hero, "Near" .. member.side)
        wait(0.5)
        showName(member)
        stage:Perform(member.hero, god)
        awaitCalm()
        hideSign()
        last = member
    end
end

-- All in these slots strike the god together.
local function strike(god, slots, weight)
    local heroes = {}
    for _, slot in ipairs(slots) do
        table.insert(heroes, TEAM[slot].hero)
    end
    stage:Strike(heroes, god, weight)
    awaitBlow()
    wait(0.5)
end

-- Pairs of guards strike the god from both sides, and he strikes the first of each back.
local function brawl(god, pairs)
    for _, slots in ipairs(pairs) do
        strike(god, slots, 1)
        stage:Strike({ god }, TEAM[slots[1]].hero, 1)
        awaitBlow()
        wait(0.45)
    end
    awaitCalm()
end

local function showSkipButton()
    GameUI.TutorialSkipTip.Close()
    GameUI.TutorialSkipTip.Show(GameUI.SkipTutotialType.TutorialLevel)
end

-- The god, once he has come.
local risen

local function fighterOf(id)
    for _, member in ipairs(TEAM) do
        if member.id == id then
            return member.hero
        end
    end
    return risen
end

-- Waits until the player has tapped: anywhere, or on the target if there is one.
local function say(speaker, line, target)
    local isHeard = false
    local step = GameUI.HelpParams()
    step.HeroID, step.Content, step.isLeft = speaker, line, true
    step.SeenSpeaker = fighterOf(speaker).characterRenderer.MainRenderer.Place
    step.ShowAnchor = Vector2(0.5, 0)
    step.HideFinger = target == nil
    step.Next = function() isHeard = true end
    if target then
        wait(0.5) -- The view has to come to rest before the finger points.
        local face = target.characterHealth.hud:FaceIn(Engine.Camera.Main)
        step.ClickAnchor = face.Center
        step.FingerSize = 1.3 * face.Height * Engine.App.Height
    end
    GameUI.StoryGuideDialog.Show(step)
    wait(function() return isHeard end)
    UI.Help:CloseUI()
    if target then
        showSkipButton() -- It has made room for the finger.
    end
end

local function shake(mode, count)
    mode:CameraShake(count, Vector3.One, Vector3.Zero, 0.08, 50, 0.2)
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
        member.info, member.hero = newInfo(member.id), nil
        team.Heros:Add(member.info)
    end
    game.Mode = GameClient.GameMode.Tutorial
    game.MapInfo = GameClient.HelpMapInfo(Client.Campaign:GetNowHookCampaign().Data)
    game.GameInfo.Team = team
    game:StartTutorialGame("Prologue")
    wait(function() return GameUI.LoadingBar.IsLoaded end)
    GameUI.LoadBackgroundMenu.Ins.GoCamera.Active = false
    GameUI.BattlePages.EnterSight(true)
    stage = Game.StageScript.instance
    return Game.GameModeTutorial.Ins
end

local function placeGuards(mode)
    for slot, member in ipairs(TEAM) do
        local model = member.info.Data.Data.Prefab
        mode:PreloadHeros({ model })
        if member.id ~= PHOENIX then
            local body = Game.CharacterManager.Ins:InsCharacterFromPreload(model, stage:Mark(postOf(slot)).Position, Engine.Quaternion.FromAngles(0, 0, 0))
            member.hero = Game.Hero.CreateHero(body, member.info, slot - 1)
            member.hero.characterAi.Active = false
            member.hero.transform.LocalScale = Vector3.One * GUARD_SIZE
            Fight.MakeHeroNotDie(member.hero, true)
        end
    end
end

-- The city's lanterns rise round the bell, something below stirs, and at the last lines the guards leap to their posts. All stands above the lines.
local function recite(mode)
    local isOver = false
    hold()
    stage:Show("Poem")
    burst("sky-lanterns", BELL + Vector3(0, 0, 3))
    mode:ShowPoem()
    UI.Dialog:GetBaseUI(GameUI.UIType.Dialog_AdventurePoem)._onDone = function() isOver = true end
    wait(function() return not GameUI.LoadingBar.IsShowing end)
    showSkipButton()
    wait(1.1)
    shake(mode, 10)
    wait(0.6)
    stage:Show("Oath")
    forTeam(function(member, slot)
        stage:Feel(member.hero, "stern", 4)
        stage:Enter(member.hero, postOf(slot))
        nameBelow(member)
        wait(0.4)
        burst("landing", stage:Mark(postOf(slot)).Position)
    end)
    wait(function() return isOver end)
    GameUI.AdventurePoemDialog.Close()
end

-- Makes the god a black shape with a rim of light at 1, and gives him his colours back at 0.
local function shade(god, share)
    local looks = god.characterRenderer
    for _, materials in ipairs({ looks._normalMat, looks._weaponMaterials }) do
        for material in each(materials) do
            material:Set("_Flash", Engine.Maths.Blend(CLEAR, BLACK, share))
            material:Set("_Side", Engine.Maths.Blend(DARK, LIGHT, share))
        end
    end
end

-- Whoever stands at his mark goes with it.
local function move(to, seconds)
    local mark = stage:Mark("God")
    local from = mark.Position
    over(seconds, function(share) mark.Position = Engine.Maths.Blend(from, to, share) end)
end

local SUN = Vector3(0, FACE * SIZE * 0.8, 0) -- From his feet to the middle of the sun behind him.

-- Shows how much of him his sun has set free.
local function grow(god, place, share)
    god.transform.LocalScale = Vector3.One * (SIZE * share)
    stage:Mark("God").Position = place + SUN * (1 - share)
end

-- The first that one sees of him are his eyes, which open in the dark.
local function openEyes(god)
    hideTeam()
    stage:Put(god, "God")
    stage:Play(god, "stand", 0) -- He keeps still.
    stage:Show("Eyes")
    wait(0.1)
    local face = god.characterHealth.hud.face
    local eyes = burst("waking-eyes", face.Position)
    eyes.Place.LocalScale = Vector3.One * onTV(0.7, 1) -- He is larger in a high picture.
    eyes:Below("eyes"):Get(Engine.Particles).IsSolid = true -- Other effects are thin before faces.
    over(0.8, function() eyes.Place.Position = face.Position end) -- He sways a little.
end

-- He grows out of his black sun, hangs before it with all his arms, and looks down on the terrace.
local function raiseGod(mode)
    local def = GameClient.EnemyDef(newInfo(GOD))
    def.BossType = GameClient.BossType.Elite
    mode:PreloadHeros({ def.HeroInfo.Data.Data.Prefab })
    local god = Game.Enemy.CreateEnemy(GOD_PLACE, Engine.Quaternion.FromAngles(0, 180, 0), def)
    risen = god
    god.transform.LocalScale = Vector3.One * SIZE
    Fight.MakeHeroNotDie(god, true)
    mode:ScreenColorMulti(1)
    feel("worried", 2)
    shake(mode, 8)
    mode:StartRoutine(mode:ShowBossEffect(god))
    wait(0.9)
    hideNames()
    god.characterAi.Active = false
    god:ActiveSelf()
    hold()
    mode:SetCurrentBatchEnemy({ god }, 1)
    shade(god, 1)
    stage:Mark("God").Position = ALOFT
    openEyes(god)
    shake(mode, 14)
    burst("stamp", GOD_PLACE)
    if Engine.App.Television then -- A wide picture would show him small among the others.
        stage:Show("Rising")
    else
        showPosts("Rising")
        nameTeam()
    end
    burst("black-sun", ALOFT + SUN)
    stage:Play(god, "faint", 1) -- He spreads his arms.
    over(0.6, function(share) grow(god, ALOFT, share) end)
    showSign("Villain", def.HeroInfo.Data.Data.Name)
    stage:Feel(god, "stern", 6)
    over(0.5, function(share) shade(god, 1 - share) end)
    wait(0.6)
    hideSign()
    hideNames()
    hideTeam()
    stage:Show("GodSpeaks")
    return god
end

local function landGod(god)
    showPosts("Descent")
    nameTeam()
    feel("worried", 2)
    move(GOD_PLACE, 0.6)
    stage:Perform(god, TEAM[1].hero)
    awaitCalm()
end

local function shakeHard(mode)
    mode:CameraShake(16, Vector3.One, Vector3.Zero, 0.2, 50, 0.15)
end

-- He has had enough of them, hurls them all off, and then nobody stands between him and the bell any more.
local function reachForBell(god)
    showPosts("Fight")
    brawl(god, { { 1, 5 }, { 3, 4 } })
    stage:Show("Rage")
    burst("wrath-night", GOD_PLACE)
    god.characterHealth.HP = god.characterHealth.HPMax * 0.49 -- He begins to rage.
    stage:Perform(god, TEAM[4].hero)
    awaitCalm()
    showPosts("Reach")
    move(BEFORE_BELL, 0.8)
    surround()
    brawl(god, { { 4, 5 } })
end

-- She falls from the sky as a bird of fire.
local function bringPhoenix(mode, god)
    local member = TEAM[2]
    local place = stage:Mark("Beside2").Position
    local phoenix = mode:CreateHero(member.info, place, Vector3(0, 180, 0))
    member.hero = phoenix
    phoenix.characterAi.Active = false
    Fight.MakeHeroNotDie(phoenix, true)
    showPosts("All")
    burst("bird", place).Place.LocalScale = Vector3.One * 2.2
    wait(0.5)
    phoenix:ActiveSelf()
    phoenix.transform.LocalScale = Vector3.One * GUARD_SIZE
    stage:Put(phoenix, "Beside2")
    burst("burst-fire", place)
    burst("burst-fire", BEFORE_BELL)
    stage:Strike({ phoenix }, god, 1)
    shake(mode, 10)
    wait(0.1)
    hold()
    feel("joy", 3)
    awaitCalm()
    showNear(member, "Phoenix")
    showName(member)
    wait(1.5)
    hideSign()
    showPosts("PhoenixSpeaks")
    nameTeam()
    return phoenix
end

-- He hangs black before the sun until light breaks out of him. Then he drops to the ground and sinks down, and slowly the light swallows him.
local function fellGod(mode, god)
    local middle = Vector3(0, FACE * SIZE * 0.78, -1.1)
    local mark = stage:Mark("God")
    shade(god, 1)
    burst("god-falls", BEFORE_BELL + SUN)
    wait(0.25)
    local cracks = burst("god-cracks", BEFORE_BELL + middle)
    shake(mode, 10)
    over(1.1, function(share) mark.Position = BEFORE_BELL + Vector3(0.07 * math.sin(50 * share), 0, 0) end)

    local ground = Vector3(BEFORE_BELL.X, 0, BEFORE_BELL.Z)
    stage:Play(god, "death", 0.45)
    over(1.1, function(share)
        mark.Position = Engine.Maths.Blend(BEFORE_BELL, ground, share * share)
        cracks.Place.Position = mark.Position + middle * (1 - 0.15 * share)
    end)
    burst("stamp", ground).Place.LocalScale = Vector3.One * 1.4
    shakeHard(mode)
    wait(1.5)
    burst("god-bursts", ground + middle * 0.8)
    shakeHard(mode)
    wait(0.1)
    stage:Hide(god)
end

-- They leave the fight to her, and then all of them strike.
local function strikeLast(mode, phoenix, god)
    hideNames()
    hideTeam()
    stage:Put(phoenix, "Duel")
    stage:Show("PhoenixShines")
    stage:Perform(phoenix, god)
    awaitBlow()
    shake(mode, 12)
    awaitCalm()
    surround()
    feel("fierce", 3)
    for _, slots in ipairs({ { 1, 3 }, { 4, 5 }, { 1, 2, 3, 4, 5 } }) do
        strike(god, slots, 1)
    end
    burst("flash", BEFORE_BELL + Vector3(0, FACE * SIZE / 2, -1))
    shake(mode, 14)
    awaitCalm()
    fellGod(mode, god)
    feel("joy", 2)
    wait(0.9)
end

-- They stand together under the cracked bell, and behind it dawns the day.
local function lineUp()
    burst("dawn", BELL)
    forTeam(function(member, slot)
        stage:Put(member.hero, "End" .. slot)
        stage:Play(member.hero, "stand", 1)
    end)
    feel("worried", 20)
    stage:Show("Dawn")
end

local function breakBell(mode)
    hideTeam()
    stage:Show("Bell")
    wait(0.3)
    burst("bell-blow", BELL - Vector3(0, 0, 1.4))
    for _, effect in ipairs({ "burst-metal", "burst-fire" }) do
        burst(effect, BELL)
    end
    burst("bell-cracks", BELL + Vector3(0, 0.1, -1.35))
    mode:StopAnimateCamera() -- The music ends, too.
    GameClient.AudioController.Instance:PlayGameSfx("Audio/Bell_Crack")
    shakeHard(mode)
    wait(0.9)
    stage:Show("Cracks")
    shake(mode, 10)
    wait(1.1)
    lineUp()
    nameTeam()
    say(MOON, "它把手缩回去了。……你们听，钟在裂。")
    hideNames()
    GameUI.BlackScreenFade_Tutorial.Show()
    GameUI.BlackScreenFade_Tutorial.Ins:FadeOut(1.2)
    wait(1.4)
end

local function fight()
    awaitAnswers()
    local mode = loadTerrace()
    placeGuards(mode)
    recite(mode)
    showPosts("Posts")
    nameTeam()
    wait(0.5)
    showNear(TEAM[1], "KingSpeaks")
    say(KING, "都退后。有东西从云海底下上来了。")
    showPosts("Posts")
    local god = raiseGod(mode)
    say(GOD, "好亮……好吵……你们每天早上，是在叫谁？")
    landGod(god)
    letGuardsShine(god)
    feel("stern", 3)
    showNear(TEAM[4], "SwordSpeaks")
    say(SWORD, "砍了这么多剑，它连一步都不退！")
    reachForBell(god)
    showNear(TEAM[3], "MountainSpeaks")
    say(MOUNTAIN, "它朝钟伸手了！炽翎呢？")
    local phoenix = bringPhoenix(mode, god)
    say(PHOENIX, "都让开！指给我看，它在哪儿？", god)
    strikeLast(mode, phoenix, god)
    breakBell(mode)
end

-- Closes whatever the fight has open and loads the court of the two leads.
local function leaveTerrace()
    hideSign()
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

-- The tables of another server may not have them all.
function Prologue:HasCast()
    for _, id in ipairs({ SWORD, MOON, PHOENIX, MOUNTAIN, KING, GOD }) do
        if not Client.Hero[id] then
            return false
        end
    end
    return true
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
