-- Steps that take time, beside the game:
--   AppMain:Run(function() … wait(2) … wait(function() return GameClient.Client.IsInited end) … end)
-- While steps lead the player (second argument true), no window comes up by itself.

AppMain = class("AppMain")

local running, clock = {}, nil

function wait(what)
    coroutine.yield(what)
end

local function isDue(steps)
    local what = steps.what
    if type(what) == "function" then
        return what()
    end
    return Engine.Time.Now >= steps.since + (what or 0)
end

local function advance(steps)
    local done, what = true, nil
    local fine, problem = pcall(function()
        if isDue(steps) then
            local going, result = coroutine.resume(steps.routine)
            if not going then
                error(debug.traceback(steps.routine, result), 0)
            end
            steps.what, steps.since = result, Engine.Time.Now
        end
    end)
    if not fine then
        Engine.Log.Error(tostring(problem))
    end
    return fine and coroutine.status(steps.routine) ~= "dead"
end

-- A component that exists while any steps are running.
local Clock = class("AppMain.Clock")

function Clock:Update()
    local left = {}
    for _, steps in ipairs(running) do
        if not steps.isStopped and advance(steps) then
            left[#left + 1] = steps
        end
    end
    running = left
    if #running == 0 then
        clock:Destroy()
        clock = nil
    end
end

function AppMain:Run(actions, leads)
    local steps = { routine = coroutine.create(actions), since = Engine.Time.Now, leads = leads }
    running[#running + 1] = steps
    if isnull(clock) then
        clock = Engine.SceneObject("Scripts")
        clock.SurvivesScenes = true
        GameClient.LuaComponent.AddToTarget(Clock:new(), clock)
    end
    return steps
end

-- Ends the steps that Run has returned.
function AppMain:Stop(steps)
    steps.isStopped, steps.leads = true, false
end

function AppMain:GetCoroutinesCount()
    return #running
end

function AppMain:IsCurrentRunNotNull()
    for _, steps in ipairs(running) do
        if steps.leads then
            return true
        end
    end
    return false
end
