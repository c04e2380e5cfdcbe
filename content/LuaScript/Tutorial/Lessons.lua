-- What the hand teaches. A lesson belongs to one step of the story and looks only at the game as it is now, so it goes on from
-- wherever the player stands after a refusal or a new sign-in.
--   isDue       while this returns false, the lesson waits
--   on          the way on each screen that the lesson knows
--   elsewhere   the way on all other screens
--   claims      once the task is completed, the hand leads to its reward
--   stays       the lesson may still come at a later step
--   isOneTap    the lesson ends with its first tap

local Client, UIType, Ways = GameClient.Client, GameUI.UIType, Tutorial.Ways
local find = Ways.Find

local EQUIPMENT_BOX = 33700

local function tap(name, line)
    return function() return find(name), line end
end

local function firstHero(test)
    for hero in each(Client.Me:GetMyHeros()) do
        if test(hero) then
            return hero
        end
    end
end

local function holds(itemType)
    return Client.Bag:FindItemByType(itemType) ~= nil
end

-- A lesson on the hero board, for the first hero who suits it.
local function heroLesson(lesson)
    local onBoard = lesson.on[UIType.Menu_Character]
    lesson.claims = true
    lesson.isDue = lesson.isDue or function() return firstHero(lesson.suits) ~= nil end
    lesson.elsewhere = function() return Ways.ToEntry("hero", lesson.line) end
    lesson.on[UIType.Menu_HeroList] = function()
        return Ways.Cell(GameUI.HeroListCell, function(cell) return lesson.suits(cell.data.MyInfo) end), "就从这一位开始。"
    end
    lesson.on[UIType.Menu_Character] = function()
        if lesson.suits(GameUI.CharacterBoard.ShowHeroInfo) then
            return onBoard()
        end
        return find(firstHero(lesson.suits).Data.ID) or Ways.ToEntry("hero"), "换一位英雄。"
    end
    return lesson
end

local function onFirstPage(name, line)
    return function()
        local button = find(name)
        return button or find("equipTab"), button and line
    end
end

local function canLevel(hero)
    local level = hero.Level.Level
    return level <= Client.Me.Level.Level and level < hero.Level.MaxLevel and holds(GameClient.ItemType.ExpPotion)
end

local function canTrain(hero)
    return hero.Skills[0].CanUpgrade
end

local function canDress(hero)
    for slot = 0, GameClient.HeroInfo.EquipSlotCount - 1 do
        if not hero:HasEquipIndex(slot) and not hero:GetRecommondEquip(slot) then
            return false
        end
    end
    return not hero.IsFullEquip
end

local function canRise(hero)
    return hero.Data.Data.InitRank == 2 and hero.Rank.Rank == 2 and hero.GetFuseProgress == 1
end

local function hasBox()
    return Client.Item[EQUIPMENT_BOX].NowAmount > 0
end

-- Puts heroes into the team until it holds this many, then saves it. While the list still fills, a free hero may be yet to come.
local function fillTeam(size)
    local board = GameUI.FightPrepareBoard.instance
    if board.TeamInfo.ActualCount < size then
        local cell = Ways.Cell(GameUI.FightHeroItem, function(cell) return cell.CanFight end)
        if cell or not board.scrollContent.IsBuilt then
            return cell, "点一下，同伴就上阵了。"
        end
    end
    return find("save"), "站好了！大家一起上。"
end

local function switchLesson(step, name, line, isOn)
    return {
        name = name, step = step, isOneTap = true,
        isDue = function() return not isOn() end,
        on = { [UIType.Menu_FightBoss] = tap(name, line) },
    }
end

-- Shows the way to a feature once it has opened, and leaves the player at its door or, with a way inside, where that ends.
local function visitLesson(step, func, entry, line, inside)
    local function way()
        local target, text, isDoor = Ways.ToFeature(entry, line)
        return target, text, isDoor and not inside
    end
    local on = inside or {}
    on[UIType.Menu_AdventurePlay], on[UIType.Dialog_MainMenu_Main] = way, way
    return {
        name = "visit" .. step, step = step,
        isDue = function() return Client.FuncMgr:GetFunc(func).Unlocked and not Client.MainTask.CurTaskInfo.IsCompleted end,
        on = on,
    }
end

-- The button of an altar whose draw is free now.
local function freeDraw()
    local altar = Ways.Cell(GameUI.AltarItem, function(altar) return altar.info.CanFreeCall end)
    return altar and altar:Below("single")
end

-- A skill that waits for the player's press. Before the first blow the boss is still on his way.
local function readySkill()
    local hero = Game.Hero.HeroList[0]
    local boss = not isnull(hero) and hero.characterAttack.attackTarget or nil
    if isnull(boss) or boss.characterHealth.HP >= boss.characterHealth.HPMax then
        return nil
    end
    return Ways.Cell(GameUI.SkillButton, function(button) return not isnull(button.goCDOverLight) and button.goCDOverLight.Active end)
end

Tutorial.Lessons = {
    {
        name = "cast", step = "0-1", isOneTap = true,
        isDue = function() return Ways.Front() == UIType.Menu_FightBoss and not isnull(readySkill()) end,
        on = { [UIType.Menu_FightBoss] = function() return readySkill(), "招式亮了！点一下，就打出去。" end },
    },
    {
        name = "boss", step = "0-1", claims = true,
        on = { [UIType.Menu_AdventurePlay] = function()
            return Client.Campaign.MazeCountTime <= 0 and find("fight") or nil, "点这里，把大妖叫出来！"
        end },
        elsewhere = Ways.ToAdventure,
    },
    {
        name = "team", step = "0-2",
        isDue = function() return Client.Campaign.Team.ActualCount < 2 end,
        on = {
            [UIType.Menu_AdventurePlay] = tap("team", "请婆婆站到队伍里来。"),
            [UIType.Menu_FightPrepare] = function() return fillTeam(2) end,
        },
        elsewhere = Ways.ToAdventure,
    },
    {
        name = "talk", step = "0-2", claims = true,
        on = { [UIType.Menu_AdventurePlay] = tap("story", "婆婆的话还没说完呢。") },
        elsewhere = Ways.ToAdventure,
    },
    {
        name = "onward", step = "1-1",
        isDue = function() return Client.Campaign.NowHook == 1001 end,
        on = { [UIType.Menu_AdventurePlay] = tap("fight", "往前走，去芦花滩。") },
    },
    heroLesson({
        name = "level", step = "1-2", line = "打开「英雄」，该喝药啦。", suits = canLevel,
        on = {
            [UIType.Menu_Character] = onFirstPage("levelUp", "等级越高，本事越大。"),
            [UIType.Dialog_CharacterLvUp] = function()
                if canLevel(GameUI.CharacterBoard.ShowHeroInfo) then
                    return find("drink"), "吃下培元丹，升一级！"
                end
                return Ways.Back(), "这一位先喝到这儿。"
            end,
        },
    }),
    switchLesson("1-3", "auto", "点「自动」，你歇歇手。", function() return Client.Game.IsAutoFight end),
    heroLesson({
        name = "skill", step = "1-4", line = "打开「英雄」，练练招式。", suits = canTrain,
        on = { [UIType.Menu_Character] = function()
            local button = find("upgrade")
            return button or find("skillTab"), button and "练一次，招式就熟一分。" or "招式都在这一页。"
        end },
    }),
    {
        name = "box", step = "1-6", isDue = hasBox,
        on = {
            [UIType.Menu_Package] = function()
                local box = Ways.Cell(GameUI.ItemPackageGrid, function(cell) return cell.info and cell.info.Data.ID == EQUIPMENT_BOX end)
                if box then
                    return box, "就是这口箱子。"
                end
                return Ways.Screen().currentTag ~= 0 and find("Consumable") or nil
            end,
            [UIType.Dialog_PackageItemInfo] = function() return Ways.Screen().goUseButton, "打开看看！" end,
        },
        elsewhere = function() return Ways.ToEntry("bag", "箱子收在「背包」里。") end,
    },
    heroLesson({
        name = "equip", step = "1-6", line = "打开「英雄」，换上新衣裳。",
        suits = canDress,
        on = { [UIType.Menu_Character] = onFirstPage("equipAll", "一下就能穿齐六件。") },
    }),
    {
        name = "freeDraws", step = "1-8",
        isDue = function() return Client.MainTask.CurTaskInfo.IsCompleted and freeDraw() ~= nil end,
        on = { [UIType.Menu_AltarBoard] = function() return freeDraw(), "这盏灯今天也不要钱。" end },
    },
    {
        name = "altar", step = "1-8", claims = true,
        on = { [UIType.Menu_AltarBoard] = function() return find("fairy"):Below("single"), "今天头一回，不要钱。" end },
        elsewhere = function() return Ways.ToBuilding("Altar", "历练坛在这儿。") end,
    },
    switchLesson("1-9", "boost", "点这里，打得快一倍。", function() return Client.Game.IsBoostFight end),
    {
        name = "chest", step = "1-9", stays = true, isOneTap = true,
        isDue = function() return Client.Campaign.BoxCount >= 1 end,
        on = { [UIType.Menu_AdventurePlay] = tap("chest", "路上攒的宝箱，打开吧。") },
    },
    {
        name = "speedUp", step = "1-11", claims = true,
        isDue = function() return holds(GameClient.ItemType.SweepTicket) and Client.Campaign.RemainSpeedUpTimes > 0 end,
        on = {
            [UIType.Menu_AdventurePlay] = tap("speedUp", "加速卷轴在这里用。"),
            [UIType.Dialog_UseSpeedUp] = tap("use", "一张顶一个小时。"),
        },
        elsewhere = Ways.ToAdventure,
    },
    heroLesson({
        name = "stars", step = "1-14", line = "打开「英雄」，点亮一颗星。", suits = canRise,
        isDue = function() return Client.Hero.GetUpRankFunc.Unlocked and firstHero(canRise) ~= nil end,
        on = {
            [UIType.Menu_Character] = onFirstPage("starUp", "星越多，底子越厚。"),
            [UIType.Dialog_HeroFuse] = tap("rankUp", "材料齐了，升星！"),
        },
    }),
    {
        name = "trial", step = "2-1", claims = true,
        isDue = function() return Client.Trial:GetFunc().Unlocked end,
        on = {
            [UIType.Menu_Trial] = tap("enter", "每天开的试炼场都不一样。"),
            [UIType.Menu_TrialsLevel] = function() return Ways.Screen().item[0].Object:Below("stage"), "从第一关打起。" end,
            [UIType.Dialog_GetItemPreview] = tap("confirm", "进去出一身汗。"),
            [UIType.Menu_FightPrepare] = function() return fillTeam(5) end,
        },
        elsewhere = function() return Ways.ToBuilding("Trial", "试炼场开门了。") end,
    },
    visitLesson("2-5", "Equip.Intensity", GameUI.EquipOperationName, "装备的事都在这里。", {
        [UIType.Menu_Equip] = function()
            return GameUI.EquipBoard.ShowIndex ~= GameUI.EquipBoard.IntensifyPageIndex and find("intensifyTab") or nil, "强化在这一页。", true
        end,
    }),
    visitLesson("2-13", "Guild", GameUI.GuildName, "去帮会找些同路人。"),
    visitLesson("2-17", "Maze", GameUI.MazeName, "秘境的门开了。"),
    visitLesson("3-2", "Official", GameUI.OfficerName, "来这里谋个官职。"),
    visitLesson("3-6", "Conquest", GameUI.ConquestName, "登仙台从这里上去。"),
    visitLesson("3-9", "ImmortalTask", GameUI.GuildName, "勤务殿在帮会里面。"),
    visitLesson("3-15", "Home", GameUI.HomeName, "你的仙府就在这儿。"),
    visitLesson("4-1", "RingTask", GameUI.RingTaskName, "环任务在这里接。"),
    visitLesson("4-2", "Mine", GameUI.MineName, "幻境里有矿，去看看。"),
    visitLesson("4-3", "Artifact", GameUI.ArtifactName, "神器都收在这里。"),
}
