-- The night on which the bell broke: five heroes fight the ancient god, and a curtain leads to the choice of the lead.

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

-- In the order of the team's slots. At both sides of the god, they look at him and yet show their faces, and nobody stands before another. The
-- phoenix comes late, and the mode puts her into the second slot. The others give her room then.
-- Those whose great skills don't always hurt him have a blow that does, some seconds after their first move, or several that fall from the sky.
local TEAM = {
    { id = KING, at = onTV(Vector3(-2.3, 0, 0.3), Vector3(-2.6, 0, 0.5)), besideHer = onTV(Vector3(-3.7, 0, 0.5), Vector3(-2.8, 0, 0.8)), side = -1, hit = "hit-fire", blow = "hit-fire" },
    { id = PHOENIX, at = onTV(Vector3(-1.7, 0, -1.2), Vector3(0, 0, -3)), side = -1 },
    { id = MOUNTAIN, at = onTV(Vector3(2.4, 0, 0.3), Vector3(2.6, 0, 0.5)), besideHer = onTV(Vector3(2.4, 0, 0.3), Vector3(2.8, 0, 0.8)), side = 1, hit = "hit-wood", blow = "hit-wood" },
    { id = SWORD, at = onTV(Vector3(-3.7, 0, -1.8), Vector3(-1.25, 0, -2)), besideHer = onTV(Vector3(-4.8, 0, -1.4), Vector3(-1.5, 0, -0.8)), side = 1, hit = "hit-ice", blow = "hit-ice", after = 0.8 },
    { id = MOON, at = onTV(Vector3(3.7, 0, -1.8), Vector3(1.25, 0, -2)), besideHer = onTV(Vector3(3.7, 0, -1.8), Vector3(1.5, 0, -0.8)), side = -1, hit = "hit-metal", blow = "fall-star", falls = 3 },
}

local function placeOf(member)
    return TEAM[2].hero and member.besideHer or member.at
end

local function turned(degrees)
    return Engine.Quaternion.FromAngles(0, degrees, 0)
end

local function towardsGod(place)
    local way = GOD_PLACE - place
    return turned(math.deg(math.atan(way.X, way.Z)))
end

local function newInfo(id)
    return GameClient.HeroInfo(id, 1, 0, LEVEL, 0, 0, 0, 1, nil)
end

-- What a picture has to show: two corners of an upright rectangle.
local function area(middle, halfWidth, height)
    return middle - Vector3(halfWidth, 0, 0), middle + Vector3(halfWidth, height, 0)
end

local function areaOfGod(place)
    return area(place - Vector3(0, 0.4, 0), onTV(2.6, 2.5), onTV(6.2, 7))
end

-- Behind somebody near the viewer.
local function areaOfFace(place)
    return area(place + Vector3(0, 1, 0), onTV(1.5, 2.1), 4.6)
end

local function areaOfBell()
    return area(BELL - Vector3(0, 1.2, 0), 1.5, 3.6)
end

-- The guards' names below their feet stay above the lines.
local function makeRoomForLines(seconds)
    Game.FilmCamera.instance:MakeRoom(onTV(0.25, 0.15), seconds)
end

local function put(fighter, place, rotation)
    Game.FilmCamera.instance:Put(fighter, place, rotation)
end

-- Behind the viewer. Else their hats would look into a picture without them.
local function sendGuardsAway()
    for _, member in ipairs(TEAM) do
        if member.hero then
            put(member.hero, Vector3(0, 0, -30), turned(0))
        end
    end
end

-- Shows the whole team, and what else is named.
local function showTeam(pitch, ...)
    local corners = { ... }
    for _, member in ipairs(TEAM) do
        if member.hero then
            local left, right = area(member.hero.transform.Position - Vector3(0, 0, 0.5), 0.85, 1.8)
            corners[#corners + 1], corners[#corners + 2] = left, right
        end
    end
    Game.FilmCamera.instance:Show(pitch, table.unpack(corners))
end

-- They take their posts again, from where the fight has driven them.
local function takePosts()
    for _, member in ipairs(TEAM) do
        if member.hero then
            put(member.hero, placeOf(member), towardsGod(placeOf(member)))
        end
    end
end

local function showPosts(...)
    takePosts()
    showTeam(onTV(8, 15), ...) -- From higher up, a high picture shows the god's feet above those who stand before him.
end

local function feel(expression, seconds)
    for _, member in ipairs(TEAM) do
        if member.hero then
            member.hero.characterRenderer:Feel(expression, seconds)
        end
    end
end

-- The player doesn't know them yet. Nothing else of the HUD is shown over the film.
local function nameBelow(member)
    if member.hero then
        member.hero.characterHealth.hud:ShowNameBelow(member.info.Data.Data.Name, UI.Dialog.Place, 1.25)
    end
end

local function nameTeam()
    for _, member in ipairs(TEAM) do
        nameBelow(member)
    end
end

local function hideNames()
    for _, member in ipairs(TEAM) do
        if member.hero then
            member.hero.characterHealth.hud:HideHud()
        end
    end
end

local function hold()
    Game.GameManager.ins:HoldGame()
    UI.HUD:CloseUI()
end

local function burst(effect, place)
    return Game.Pool.SpawnEffect(ZorvPlugin.Update.UResources.Load("effect/" .. effect), place)
end

-- Casts his only skill, which is shown like the great ones. Those are the third ones.
local function castGreatSkill(hero, god)
    hero.characterSkill.skillSlots[0].index = 2
    Game.HighLightCamera.ins.Enable = true
    hero.characterSkill:UseSkill(0, god.transform.Position, false, nil, nil)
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

-- Where somebody stands near the viewer, and what a picture of him has to show.
local function placeNear(member, depth)
    local place = Vector3(member.side * onTV(1.8, 1), 0, -depth)
    local left, right = area(place - Vector3(0, 0.7, 0), onTV(1.4, 2), 3.1) -- He grows and swings far.
    return place, left, right
end

-- Shows one of them near the viewer, and behind him what else is named. The others wait behind the viewer.
local function showNear(member, depth, ...)
    hideNames()
    sendGuardsAway()
    local place, left, right = placeNear(member, depth)
    put(member.hero, place, towardsGod(place))
    Game.FilmCamera.instance:Show(onTV(5, 7), left, right, ...)
end

-- His name stands on the side that he leaves free.
local function showName(member)
    showSign("Champion", member.info.Data.Data.Name).AnchoredPosition = onTV(Vector2(-700 * member.side, -40), Vector2(-390 * member.side, -330))
end

-- Where the god is not hidden by who stands near the viewer.
local function besideGodPlace(member)
    return GOD_PLACE - Vector3(member.side * onTV(1.2, 0.2), 0, 0)
end

-- An effect of a great skill, in whose darkness it shines.
local function shine(hero, effect, place, size)
    local shown = burst(effect, place)
    shown.Place.LocalScale = Vector3.One * size
    Game.HighLightCamera.Light(shown, hero)
end

local FALL = 0.24 -- Seconds in which a star falls.

-- One blow, or several beside each other. He reels from the first one until the last one has landed.
local function strike(god, member, place)
    for i = 1, member.falls or 1 do
        shine(member.hero, member.blow, place + Vector3(-0.5 * member.side * (i - 1), 1.8, -1), 2.2)
        if member.falls then
            wait(FALL)
        end
        if i == 1 then
            god.Object:Get(Game.BossGestures):Stagger(member.hero.transform.Position)
        end
    end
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

-- Brings somebody near the viewer in one movement, while the others leap aside out of the picture and the god gets to his place.
local function bringNear(member, depth, god, godPlace)
    local aside, beyond, seconds = 9, 5, 0.45
    local place, left, right = placeNear(member, depth)
    local ways, godFrom = {}, god.transform.Position
    for _, other in ipairs(TEAM) do
        local from = other.hero and other.hero.transform.Position
        if other == member then
            from = from.Z < -20 and place + Vector3(member.side * beyond, 0, 0) or from -- He waits behind the viewer.
            ways[other] = { from = from, to = place }
        elseif other.hero and from.Z > -20 then
            ways[other] = { from = from, to = from + Vector3(from.X < 0 and -aside or aside, 0, 0) }
        end
    end
    hideNames()
    Game.FilmCamera.instance:Glide(seconds, onTV(5, 7), left, right, areaOfFace(godPlace))
    over(seconds, function(share)
        put(god, Engine.Maths.Blend(godFrom, godPlace, share), turned(180))
        for other, way in pairs(ways) do
            local done = other == member and share or math.min(4 * share, 1) -- One doesn't see the others half at the edge.
            local at = Engine.Maths.Blend(way.from, way.to, done)
            put(other.hero, at + Vector3(0, 3 * done * (1 - done), 0), towardsGod(way.to))
        end
    end)
    sendGuardsAway()
    put(member.hero, place, towardsGod(place))
end

-- Each guard has a moment of his own, in which he strikes the god before everybody's eyes.
local function letGuardsShine(god)
    Game.GameManager.ins:ResumeHoldGame()
    for _, slot in ipairs({ 1, 3, 5, 4 }) do
        local member = TEAM[slot]
        local place = besideGodPlace(member)
        bringNear(member, onTV(3.4, 2.4), god, place)
        showName(member)
        castGreatSkill(member.hero, god)
        wait(member.after or 0.5)
        if member.blow then
            strike(god, member, place)
        end
        wait(0.7)
        wait(function() return not Game.HighLightCamera.ins.highLighting end)
        hideSign()
    end
    hold()
end

local BLOW, BETWEEN = 1.1, 0.6 -- Seconds from a guard's leap to his landing, and to the next one's leap.
local HIT, SWEPT = 0.3, 0.42 -- The parts of it after which he strikes, and the god sweeps him off.

-- Where a guard is seen in his blow, and how he is turned. Swept off, he falls over sideways, so that one sees all of him.
local function flight(from, at, share)
    local rotation = towardsGod(from)
    if share < SWEPT then
        local way = math.min(share / HIT, 1)
        return Engine.Maths.Blend(from, at, way) + Vector3(0, 2.4 * way * (1 - way), 0), rotation * Engine.Quaternion.FromAngles(20 * way, 0, 0)
    end
    local way = (share - SWEPT) / (1 - SWEPT)
    local roll = (from.X < at.X and 200 or -200) * way * (1 - way)
    return Engine.Maths.Blend(at, from, way) + Vector3(0, 5 * way * (1 - way), 0), Engine.Quaternion.FromAngles(0, 0, roll) * rotation
end

-- The guards in these slots leap at the god, one after the other or all together, strike him in the face and are swept off. It lasts until all stand again.
local function brawl(god, slots, isTogether)
    local place, passed, fighters = god.transform.Position, 0, {}
    for i, slot in ipairs(slots) do
        local member = TEAM[slot]
        local from = placeOf(member)
        local side = from.X < 0 and -1 or 1
        local at = place + Vector3(side * (isTogether and onTV(4.2, 3.2) or 2), slot > 3 and 2.2 or 0.8, -2.3) -- Two come from each side.
        fighters[i] = { member = member, from = from, at = at, start = isTogether and 0 or (i - 1) * BETWEEN, share = 0 }
    end
    wait(function()
        passed = passed + Engine.Time.Delta
        local isOver = true
        for i, fighter in ipairs(fighters) do
            local hero, last = fighter.member.hero, fighter.share
            local share = math.min(math.max(passed - fighter.start, 0) / BLOW, 1)
            local position, rotation = flight(fighter.from, fighter.at, share)
            put(hero, position, rotation)
            if last == 0 and share > 0 then
                hero.characterState.animator:Play("finish", 0)
                hero.characterRenderer:Feel("fierce", BLOW * SWEPT)
            elseif last < HIT and share >= HIT then
                burst(fighter.member.hit, Engine.Maths.Blend(fighter.at, place, 0.4) + Vector3(0, 1.2, -1)).Place.LocalScale = Vector3.One * 1.5
                if i == 1 or not isTogether then -- More would throw him over.
                    god.Object:Get(Game.BossGestures):Stagger(fighter.at)
                end
            elseif last < SWEPT and share >= SWEPT then
                burst("claw", position + Vector3(0, 0.7, -0.4)).Place.LocalScale = Vector3.One * 1.6
                hero.characterRenderer:Feel("hurt", BLOW * (1 - SWEPT))
            elseif last < 1 and share == 1 then
                hero.characterState.animator:Play("stand", 0)
                burst("landing", fighter.from)
            end
            fighter.share = share
            isOver = isOver and share == 1
        end
        return isOver
    end)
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

-- Holds the fight until the player has tapped: anywhere, or on the target if there is one.
local function say(speaker, line, target)
    local isHeard = false
    hold()
    makeRoomForLines(0.4)
    wait(0.3) -- Or the line would still lie on those who stand there.
    local step = GameUI.HelpParams()
    step.HeroID, step.Content, step.isLeft = speaker, line, true
    step.SeenSpeaker = fighterOf(speaker).transform
    step.ShowAnchor = Vector2(0.5, 0)
    step.HideFinger = target == nil
    step.Next = function() isHeard = true end
    if target then
        target.Object:Get(Game.BossGestures).Active = false -- He would sway away from the finger.
        wait(0.5) -- The view has to come to rest before the finger points.
        local face = target.characterHealth.hud:FaceIn(Engine.Camera.Main)
        step.ClickAnchor = face.Center
        step.FingerSize = 1.3 * face.Height * Engine.App.Height
    end
    GameUI.StoryGuideDialog.Show(step)
    wait(function() return isHeard end)
    UI.Help:CloseUI()
    Game.FilmCamera.instance:MakeRoom(0, 0.6)
    if target then
        target.Object:Get(Game.BossGestures).Active = true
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
    return Game.GameModeTutorial.Ins
end

local function placeGuards(mode)
    for slot, member in ipairs(TEAM) do
        local model = member.info.Data.Data.Prefab
        mode:PreloadHeros({ model })
        if member.id ~= PHOENIX then
            local body = Game.CharacterManager.Ins:InsCharacterFromPreload(model, placeOf(member), towardsGod(placeOf(member)))
            member.hero = Game.Hero.CreateHero(body, member.info, slot - 1)
            member.hero.characterAi.Active = false
            member.hero.transform.LocalScale = Vector3.One * GUARD_SIZE
            Fight.MakeHeroNotDie(member.hero, true)
        end
    end
end

-- From the side, so that the viewer sees them coming.
local function leapToPost(member, seconds)
    local post = placeOf(member)
    local from = post + Vector3(post.X < 0 and -4 or 4, 0, -1)
    member.hero.characterRenderer:Feel("stern", 4)
    put(member.hero, from, towardsGod(post))
    nameBelow(member)
    over(seconds, function(share)
        put(member.hero, Engine.Maths.Blend(from, post, share) + Vector3(0, 6 * share * (1 - share), 0), towardsGod(post))
    end)
    burst("landing", post)
end

-- The city's lanterns rise round the bell, something below stirs, and at the last lines the guards leap to their posts. All stands above the lines.
local function recite(mode)
    local isOver = false
    hold()
    for _, member in ipairs(TEAM) do
        if member.hero then
            member.hero.characterControl:DisableAgent() -- Or they would be back at once.
        end
    end
    sendGuardsAway()
    Game.FilmCamera.instance:Show(2, area(BELL - Vector3(0, 1.4, 0), 2.8, 5))
    Game.FilmCamera.instance:MakeRoom(onTV(0.46, 0.36), 0.1)
    burst("sky-lanterns", BELL + Vector3(0, 0, 3))
    mode:ShowPoem()
    UI.Dialog:GetBaseUI(GameUI.UIType.Dialog_AdventurePoem)._onDone = function() isOver = true end
    wait(function() return not GameUI.LoadingBar.IsShowing end)
    showSkipButton()
    wait(1.1)
    shake(mode, 10)
    wait(0.6)
    showPosts(areaOfBell())
    Game.FilmCamera.instance:MakeRoom(onTV(0.46, 0.36), 0.1)
    sendGuardsAway()
    for _, member in ipairs(TEAM) do
        if member.hero then
            leapToPost(member, 0.3)
        end
    end
    wait(function() return isOver end)
    GameUI.AdventurePoemDialog.Close()
    makeRoomForLines(0.6)
end

-- He shows his face all the way.
local function move(god, from, to, seconds)
    over(seconds, function(share) put(god, Engine.Maths.Blend(from, to, share), turned(180)) end)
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

-- A wide picture would show him small among the others.
local function showGod()
    if Engine.App.Television then
        sendGuardsAway()
        Game.FilmCamera.instance:Show(12, areaOfGod(ALOFT + Vector3(0, 1, 0))) -- He rises while he spreads his arms.
    else
        showPosts(areaOfGod(ALOFT))
        nameTeam()
    end
end

local SUN = Vector3(0, FACE * SIZE * 0.8, 0) -- From his feet to the middle of the sun behind him.

local function riseSun(place)
    burst("black-sun", place + SUN)
end

-- Shows how much of him his sun has set free.
local function grow(god, place, share)
    god.transform.LocalScale = Vector3.One * (SIZE * share)
    put(god, place + SUN * (1 - share), turned(180))
end

-- The first that one sees of him are his eyes, which open in the dark.
local function openEyes(god)
    local eyes = ALOFT + Vector3(0, onTV(2.43, 3.08), -onTV(1, 2.1)) -- He is larger in a high picture.
    sendGuardsAway()
    Game.FilmCamera.instance:Show(0, area(eyes - Vector3(0, 0.4, 0), 0.7, 0.8))
    burst("waking-eyes", eyes).Place.LocalScale = Vector3.One * onTV(1.05, 1.5)
    over(0.9, function() put(god, ALOFT, turned(180)) end)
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
    god.characterControl:DisableAgent()
    mode:ScreenColorMulti(1)
    feel("worried", 2)
    shake(mode, 8)
    mode:StartRoutine(mode:ShowBossEffect(god))
    wait(0.9)
    hideNames()
    local gestures = god.Object:Get(Game.BossGestures)
    gestures.Active = false -- He keeps still, so that one sees all his arms, until he comes down.
    god.characterAi.Active = false
    god:ActiveSelf()
    hold()
    mode:SetCurrentBatchEnemy({ god }, 1)
    for _, member in ipairs(TEAM) do
        if member.hero then
            member.hero.characterAttack.attackTarget = god -- They look up at him.
        end
    end
    shade(god, 1)
    openEyes(god)
    shake(mode, 14)
    burst("stamp", GOD_PLACE)
    showGod()
    riseSun(ALOFT)
    god.characterState.animator:Fade("faint", 0.8) -- He spreads his arms.
    god.characterState.animator:Set("faint", true)
    over(0.6, function(share) grow(god, ALOFT, share) end)
    showSign("Villain", def.HeroInfo.Data.Data.Name)
    god.characterRenderer:Feel("stern", 6)
    over(0.5, function(share) shade(god, 1 - share) end)
    wait(0.6)
    hideSign()
    if not Engine.App.Television then
        sendGuardsAway()
        hideNames()
        Game.FilmCamera.instance:Show(6, areaOfGod(ALOFT))
    end
    return god
end

-- At nobody. He would throw himself aside at a hero, out of the picture.
local function roar(god)
    god.characterAttack.attackTarget = nil
    god.Object:Get(Game.BossGestures):Roar()
end

local function landGod(god)
    showPosts(areaOfGod(ALOFT))
    nameTeam()
    feel("worried", 2)
    god.Object:Get(Game.BossGestures).Active = true
    god.characterState.animator:Set("faint", false)
    roar(god)
    move(god, ALOFT, GOD_PLACE, 0.8)
    wait(0.5)
end

local function shakeHard(mode)
    mode:CameraShake(16, Vector3.One, Vector3.Zero, 0.2, 50, 0.15)
end

-- He has had enough of them: he hurls them all past the viewer, and then has the picture to himself.
local function throwGuardsBack(mode, god)
    put(god, GOD_PLACE, turned(180))
    showPosts(areaOfGod(GOD_PLACE))
    brawl(god, { 1, 3 })
    god.characterHealth.HP = god.characterHealth.HPMax * 0.49 -- He begins to rage.
    roar(god)
    Game.FilmCamera.instance:Show(onTV(8, 9), area(GOD_PLACE - Vector3(0, 0.4, 0), 3, onTV(7.2, 8))) -- He rears up.
    burst("wrath-night", GOD_PLACE)
    burst("stamp", GOD_PLACE).Place.LocalScale = Vector3.One * 1.5
    shakeHard(mode)
    feel("hurt", 1.6)
    over(0.6, function(share)
        for _, member in ipairs(TEAM) do
            if member.hero then
                local post = placeOf(member)
                local side = post.X < 0 and -1 or 1
                local way = Vector3(side * onTV(3.5, 1.6), 2.6, -6) * share
                put(member.hero, post + way, Engine.Quaternion.FromAngles(0, 0, -120 * side * share) * towardsGod(post))
            end
        end
    end)
    sendGuardsAway()
    wait(0.7)
end

-- Nobody stands between him and the bell any more.
local function reachForBell(mode, god)
    throwGuardsBack(mode, god)
    showPosts(areaOfGod(BEFORE_BELL))
    move(god, GOD_PLACE, BEFORE_BELL, 0.8)
    brawl(god, { 5, 4 })
end

-- She falls from the sky as a bird of fire.
local function bringPhoenix(mode, god)
    local member = TEAM[2]
    local place = placeOf(member)
    local phoenix = mode:CreateHero(member.info, place, Vector3(0, 180, 0))
    member.hero = phoenix
    phoenix.characterAi.Active = false
    Fight.MakeHeroNotDie(phoenix, true)
    showPosts(areaOfGod(BEFORE_BELL))
    burst("bird", place).Place.LocalScale = Vector3.One * 2.2
    wait(0.5)
    phoenix:ActiveSelf()
    burst("burst-fire", place)
    burst("burst-fire", BEFORE_BELL)
    burst("hit-fire", BEFORE_BELL + Vector3(0, FACE * SIZE * 0.7, -1.2)).Place.LocalScale = Vector3.One * 3
    god.Object:Get(Game.BossGestures):Stagger(place)
    shake(mode, 10)
    wait(0.1)
    hold()
    phoenix.characterControl:DisableAgent()
    put(phoenix, place, turned(180))
    feel("joy", 3)
    wait(0.4)
    bringNear(member, onTV(5, 3.4), god, BEFORE_BELL)
    showName(member)
    wait(1.3)
    hideSign()
    showPosts(areaOfGod(BEFORE_BELL))
    nameTeam()
    return phoenix
end

-- They leave the fight to her. Her flames would hide them. She stands at one side, from where one sees the god down to his feet.
local function showDuel(phoenix)
    local place = onTV(Vector3(-4.4, 0, 1), Vector3(-2.1, 0, 0.6))
    sendGuardsAway()
    put(phoenix, place, turned(180))
    local left, right = area(place, onTV(1.2, 1.8), 2.6)
    Game.FilmCamera.instance:Show(onTV(8, 9), left, right, areaOfGod(BEFORE_BELL))
end

-- Where her birds of fire strike him, measured from his feet, and how large they are and their hits, which leave his face free.
local BIRDS = {
    { at = Vector3(-0.8, 1.5, 0), size = 1.5, hit = 0.8 },
    { at = Vector3(0.8, 1.7, 0), size = 1.8, hit = 0.9 },
    { at = Vector3(0, 1.3, 0), size = 3.4, hit = 1.25 },
}
local DIVE, NEXT_BIRD = 0.5, 0.14 -- Seconds until a bird arrives, and from one to the next.

-- He hangs black before the sun until light breaks out of him. Then he drops to the ground and sinks down, and slowly the light swallows him.
local function fellGod(mode, god)
    local middle = Vector3(0, FACE * SIZE * 0.78, -1.1)
    god.Object:Get(Game.BossGestures).Active = false
    shade(god, 1)
    burst("god-falls", BEFORE_BELL + SUN)
    wait(0.25)
    local cracks = burst("god-cracks", BEFORE_BELL + middle)
    shake(mode, 10)
    over(1.1, function(share) put(god, BEFORE_BELL + Vector3(0.07 * math.sin(50 * share), 0, 0), turned(180)) end)

    local ground = Vector3(BEFORE_BELL.X, 0, BEFORE_BELL.Z)
    local animator = god.characterState.animator
    animator:Play("death")
    animator.Speed = 0.45
    over(1.1, function(share)
        local place = Engine.Maths.Blend(BEFORE_BELL, ground, share * share)
        put(god, place, turned(180))
        cracks.Place.Position = place + middle * (1 - 0.15 * share)
    end)
    burst("stamp", ground).Place.LocalScale = Vector3.One * 1.4
    shakeHard(mode)
    over(1.5, function(share) put(god, ground, turned(180) * Engine.Quaternion.FromAngles(0, 0, 14 * share)) end)
    burst("god-bursts", ground + middle * 0.8)
    shakeHard(mode)
    wait(0.1)
    god.Object.Active = false
end

local function strikeLast(mode, phoenix, god)
    hideNames()
    showDuel(phoenix)
    Game.GameManager.ins:ResumeHoldGame()
    castGreatSkill(phoenix, god)
    wait(0.3)
    for _, bird in ipairs(BIRDS) do
        shine(phoenix, "fall-bird", BEFORE_BELL + bird.at - Vector3(0, bird.size / 2, 0), bird.size)
        wait(NEXT_BIRD)
    end
    wait(DIVE - #BIRDS * NEXT_BIRD)
    god.characterRenderer:Feel("squeeze", 2)
    for i, bird in ipairs(BIRDS) do
        shine(phoenix, "hit-fire-before", BEFORE_BELL + bird.at - Vector3(0, 0, 1), bird.hit)
        if i < #BIRDS then
            wait(NEXT_BIRD)
        end
    end
    god.Object:Get(Game.BossGestures):Stagger(phoenix.transform.Position)
    shine(phoenix, "burst-fire", BEFORE_BELL, 1.6)
    shake(mode, 12)
    wait(0.7)
    hold()
    showPosts(areaOfGod(BEFORE_BELL))
    feel("fierce", 1)
    god.characterRenderer:Feel("fierce", 3)
    burst("burst-fire", god.transform.Position)
    burst("flash", god.transform.Position + Vector3(0, FACE * SIZE / 2, -1))
    shake(mode, 14)
    brawl(god, { 1, 3, 4, 5 }, true)
    fellGod(mode, god)
    Game.GameManager.ins:GameWin(nil)
    feel("joy", 2)
    wait(0.9)
end

-- They stand together under the cracked bell, and behind it dawns the day.
local function lineUp()
    TEAM[2].hero.transform.LocalScale = Vector3.One * onTV(1.15, 1.25) -- She would hide the bell or her neighbours.
    for i, slot in ipairs({ 3, 1, 2, 5, 4 }) do -- The mountain's hammer reaches far to the left.
        local x = (i - 3) * onTV(1.4, 1.25)
        put(TEAM[slot].hero, Vector3(x, 0, 0.2 * x * x - 1), turned(180 + 12 * x))
    end
    burst("dawn", BELL)
    feel("worried", 20)
    showTeam(10, areaOfBell())
end

local function breakBell(mode)
    sendGuardsAway()
    Game.FilmCamera.instance:Show(4, area(BELL - Vector3(0, 1.4, 0), 1.7, 3.4))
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
    Game.FilmCamera.instance:Show(0, area(BELL - Vector3(0, 1.1, 0), 1, 2.3))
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
    nameTeam()
    wait(0.5)
    showNear(TEAM[1], onTV(5, 4), areaOfBell())
    say(KING, "都退后。有东西从云海底下上来了。")
    showPosts(areaOfBell())
    local god = raiseGod(mode)
    say(GOD, "好亮……好吵……你们每天早上，是在叫谁？")
    landGod(god)
    Game.GameManager.ins.NotInBattle = false
    letGuardsShine(god)
    showPosts(areaOfGod(GOD_PLACE))
    feel("stern", 3)
    over(0.7, function() -- Meanwhile their last lunges end, which would carry them away.
        put(god, GOD_PLACE, turned(180))
        takePosts()
    end)
    put(god, besideGodPlace(TEAM[4]), turned(180))
    showNear(TEAM[4], onTV(3.4, 2.4), areaOfFace(besideGodPlace(TEAM[4])))
    say(SWORD, "砍了这么多剑，它连一步都不退！")
    reachForBell(mode, god)
    showNear(TEAM[3], onTV(5, 3.4), areaOfFace(BEFORE_BELL))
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
