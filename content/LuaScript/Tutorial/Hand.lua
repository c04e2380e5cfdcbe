-- The hand that points at each new thing. It follows the lessons and passes the player's tap on to the control below it.

local Client, UI, UIType, Vector2, Vector3 = GameClient.Client, GameUI.UI, GameUI.UIType, Engine.Vector2, Engine.Vector3
local Ways = Tutorial.Ways
local Hand = class("Tutorial.Hand")

local LITTLE_BELL = 8901

-- Seconds between two looks at the screen, for a screen to come to rest, and for the player to go on by himself where a lesson has
-- succeeded.
local GLANCE, REST, JOY = 0.1, 0.35, 20

local said = {}

local function storyTask()
    return Client.MainTask.CurTaskInfo
end

local function order(step)
    local isle, number = step:match("(%d+)-(%d+)")
    return isle * 1000 + number
end

local function hasLessonsLeft()
    return order(storyTask().CurTaskData.ID) <= order(Tutorial.Lessons[#Tutorial.Lessons].step)
end

local function isTipShown(kind)
    local tip = UI.Tip:GetBaseUI(kind)
    return not isnull(tip) and tip.Object.ActiveInTree
end

local function isScreenFree()
    return not GameUI.UIInfo.IsFirstStart and not GameUI.LoadingBar.IsShowing and Engine.Pointers.Active and not isnull(Ways.Screen())
        and not isTipShown(UIType.Tip_Notice) and not isTipShown(UIType.Tip_Waiting) and not UI.EventMgr.Greetings.IsDue
end

local function belongsTo(lesson, step)
    return lesson.step == step or lesson.stays and order(step) > order(lesson.step)
end

local function wayOf(lesson, task)
    if Client.Script:GetValue(Hand, lesson.name) then
        return nil
    elseif lesson.claims and task.IsCompleted then
        return Ways.ToReward
    elseif not lesson.isDue or lesson.isDue() then
        return lesson.on[Ways.Front()] or lesson.elsewhere
    end
end

-- Returns the control to point at now, the line for it, its lesson, and whether the tap ends that lesson.
local function nextTarget()
    if not isScreenFree() then
        return nil
    end
    local task = storyTask()
    local step = task.CurTaskData.ID
    for _, lesson in ipairs(Tutorial.Lessons) do
        local way = belongsTo(lesson, step) and wayOf(lesson, task)
        if way then
            local target, line, isLast = way()
            return target, line, lesson, isLast or lesson.isOneTap
        end
    end
end

-- Lights the target and returns how high its middle and its foot are on the screen, from 0 to 1.
local function aim(step, target)
    step.LitTarget = target
    if target:Get(GameUI.BackGroundRayCast) then
        local city = GameUI.BackGroundMovement.instance
        city:SetPositionByTarget(target.Place, true, nil)
        local height = city.BgCamera:WorldToViewport(target.Place.Position).Y
        return height, height
    end
    local area = target.Rect.Area
    local function heightOf(y)
        return GameUI.MainUICamera.instance.UICamera:WorldToViewport(target.Place:ToWorld(Vector3(area.Center.X, y, 0))).Y
    end
    return heightOf(area.Center.Y), heightOf(area.Y)
end

-- The line stands below the target if there is room, and otherwise at the top. On television it leaves names at the left and the foe in
-- the middle free there.
local function placeLine(height, foot)
    if Client.Config.IsTVMode then
        return height > 0.44 and Vector2(0.5, 0.03) or Vector2(0.985, 0.95)
    end
    return Vector2(0.5, foot > 0.22 and math.min(0.12, foot - 0.21) or 0.88)
end

local function finish(lesson)
    Client.Script:SetValue(Hand, lesson.name, true)
end

-- The boss fight that waits for the player, unless it belongs to a run that needs nobody.
local function fightToHold()
    return Ways.Front() == UIType.Menu_FightBoss and not Client.Campaign.IsVipAutoFightBoss and Game.GameManager.ins or nil
end

-- Points until the player taps or skips, or until the screen changes by itself.
local function point(target, line, lesson, isLast)
    local isTapped = false
    local step = GameUI.HelpParams()
    step.HeroID, step.Content, step.isLeft = LITTLE_BELL, line or "", true
    step.OnlyFinger = line == nil or said[lesson.name .. line] == true
    step.ShowAnchor = placeLine(aim(step, target))
    step.Next = function() isTapped = true end
    GameUI.StoryGuideDialog.Show(step)
    GameUI.TutorialSkipTip.Show(GameUI.SkipTutotialType.SkipTurial)
    Hand.lesson = lesson
    local fight = fightToHold()
    if fight then
        fight:HoldGame()
    end
    wait(function() return isTapped or UI.Help.CurrentHelp ~= UIType.Help_StoryGuide or nextTarget() ~= target end)

    if not isnull(fight) then
        fight:ResumeHoldGame()
    end
    GameUI.TutorialSkipTip.Close()
    if UI.Help.CurrentHelp == UIType.Help_StoryGuide then
        UI.Help:CloseUI()
    end
    if isTapped and not isnull(target) then
        said[lesson.name .. step.Content] = true
        if isLast then
            finish(lesson)
        end
        return true
    end
end

-- No reward comes before the first step, so nothing else starts its talk.
local function tellFirstTalk()
    if storyTask().CurTaskData.ID == "0-1" and Ways.Front() == UIType.Menu_AdventurePlay and not Client.Script:GetValue(Hand, "greeting") then
        Client.Script:SetValue(Hand, "greeting", true)
        Client.MainTask.CurTalkManager:OnNextTalk()
    end
end

-- While a great skill shows, the controls of the fight are faded and nobody looks at them.
local function isGreatSkillShown()
    return Game.HighLightCamera.Leader or GameUI.StepBack.IsAnyAway
end

local function isIdle()
    return UI.Help.CurrentHelp == UIType.None and isScreenFree() and not isGreatSkillShown()
end

-- The hand must not come down on what the player is just pressing. The wait ends early when it would point at something else.
local function waitSincePress(seconds, target)
    local rested = Engine.Time.RealNow
    wait(function()
        if Engine.Input.AnyHeld then
            rested = Engine.Time.RealNow
        end
        return Engine.Time.RealNow >= rested + seconds or nextTarget() ~= target
    end)
end

local function glance()
    tellFirstTalk()
    local target, line, lesson, isLast = nextTarget()
    if not target then
        return
    end
    local hasJustSucceeded = lesson.claims and storyTask().IsCompleted and Ways.Front() ~= UIType.Menu_AdventurePlay
    waitSincePress(hasJustSucceeded and JOY or REST, target)
    if not isIdle() or nextTarget() ~= target then
        return
    end
    local isTapped
    local steps = AppMain:Run(function() isTapped = point(target, line, lesson, isLast) end, true)
    wait(function() return coroutine.status(steps.routine) == "dead" end)
    if isTapped then
        wait(0)
        GameUI.HelpOnClick.SendOnPress(target)
        GameUI.HelpOnClick.SendOnClick(target)
        GameUI.HelpOnClick.SendOnRelease(target)
    end
end

function Hand:Watch()
    Client.Script:RegisterTrigger(GameClient.EventEnum.CG_SkipTutorial, self)
    AppMain:Run(function()
        while hasLessonsLeft() do
            if isIdle() then
                glance()
            end
            wait(GLANCE)
        end
    end)
end

-- The player skips the lesson.
function Hand:OnEvent()
    finish(self.lesson)
    UI.Help:CloseUI()
end
