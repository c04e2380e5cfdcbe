-- Binds scripts to the game. The functions of `host` never raise errors, which must not unwind through managed frames. They return the
-- error as their first result, and it is raised here.
local host = ...
local error, pairs, rawget, rawset, setmetatable, tostring, type = error, pairs, rawget, rawset, setmetatable, tostring, type
local get, set, call, operate = host.get, host.set, host.call, host.operate

local function pass(failure, ...)
    if failure then
        error(failure, 2)
    end
    return ...
end

-- A function of the game by its number.
local function makeFunction(number)
    return function(...)
        return pass(call(number, ...))
    end
end

local function operator(name)
    return function(a, b)
        return pass(operate(name, a, b))
    end
end

local operators = {
    __add = operator "op_Addition", __sub = operator "op_Subtraction", __mul = operator "op_Multiply", __div = operator "op_Division",
    __mod = operator "op_Modulus", __unm = operator "op_UnaryNegation", __lt = operator "op_LessThan", __le = operator "op_LessThanOrEqual",
    __eq = operator "op_Equality",
}

-- All objects of a class share one metatable. Methods are looked up once.
local function makeMetatable(name)
    local methods = {}
    local metatable = {
        __name = name,
        __metatable = false,
        __gc = host.release,
        __index = function(object, key)
            local method = methods[key]
            if method then
                return method
            end
            local failure, value, isMethod = get(object, key)
            if failure then
                error(failure, 2)
            end
            if isMethod then
                value = makeFunction(value)
                methods[key] = value
            end
            return value
        end,
        __newindex = function(object, key, value)
            return pass(set(object, key, value))
        end,
        __call = function(object, ...)
            return pass(host.invoke(object, ...))
        end,
        __len = function(object)
            return pass(host.length(object))
        end,
        __tostring = function(object)
            return pass(host.text(object))
        end,
    }
    for event, method in pairs(operators) do
        metatable[event] = method
    end
    return metatable
end

-- The game's classes by their full names: Engine.Vector3(1, 2, 3), GameClient.Client.IsInited.
local function namespace(path)
    return setmetatable({}, {
        __metatable = false,
        __index = function(self, key)
            local name = path .. "." .. tostring(key)
            local failure, class, isNamespace = host.class(name)
            local found = isNamespace and namespace(name) or class
            rawset(self, key, found)
            return found
        end,
    })
end
for _, root in pairs(host.namespaces) do
    _G[root] = namespace(root)
end

-- Walks any collection of the game: for item in each(list) do ... end
function each(collection)
    local walk = pass(host.walk(collection))
    return function()
        return pass(host.step(walk))
    end
end

function print(...)
    local texts = table.pack(...)
    for i = 1, texts.n do
        texts[i] = tostring(texts[i])
    end
    host.print(table.concat(texts, "\t"))
end

-- Modules come from the game's resources only.
package.searchers = {
    package.searchers[1],
    function(name)
        local text = pass(host.load(name))
        if not text then
            return "no script '" .. name .. "'"
        end
        local chunk, problem = load(text, "=" .. name, "t")
        return chunk or error(problem, 0)
    end,
}
package.path, package.cpath, package.loadlib, package.searchpath, package.config = nil, nil, nil, nil, nil

-- A call from the game that takes too many steps or too long is ended, so that no script can freeze the game. The limit holds for all
-- coroutines of the call together. Beyond it every single step fails, so the script can't catch the error and go on.
local STEPS = 1000
local sethook = debug.sethook

local function isTooLong()
    return pass(host.isTooLong())
end

local function count()
    if not pass(host.count()) then
        sethook(count, "", STEPS)
        return
    end
    sethook(count, "", 1)
    error("the script has run for too long", 2)
end
sethook(count, "", STEPS)

local create, resume, status, close = coroutine.create, coroutine.resume, coroutine.status, coroutine.close
function coroutine.create(body)
    local routine = create(body)
    sethook(routine, count, "", isTooLong() and 1 or STEPS)
    return routine
end

function coroutine.wrap(body)
    local routine = coroutine.create(body)
    local function answer(isFine, ...)
        if isFine then
            return ...
        elseif status(routine) == "dead" then
            close(routine)
        end
        error((...), 0)
    end
    return function(...)
        return answer(resume(routine, ...))
    end
end

-- Lua counts no steps while it searches, and with some patterns that never ends.
local trySearch = host.trySearch
for _, name in pairs { "find", "match", "gmatch", "gsub" } do
    local search = string[name]
    string[name] = function(text, pattern, from, more)
        pass(trySearch(name, text, pattern, name == "gsub" and "" or from or 1, name == "find" and more and "plain"))
        return search(text, pattern, from, more)
    end
end

-- Neither does it while it goes through a list. A real one ends soon, but a script can say of an empty one that it goes on for ever.
local metatableOf = debug.getmetatable
local function checkList(list, first, last)
    local metatable = metatableOf(list)
    if metatable and type(list) == "table" and rawget(metatable, "__len") or last and last + 0.0 - (first or 1) > 1 << 24 then
        error("the list is too long", 3)
    end
end

for _, name in pairs { "insert", "remove", "sort" } do
    local body = table[name]
    table[name] = function(list, ...)
        checkList(list)
        return body(list, ...)
    end
end

local concat, move, rep = table.concat, table.move, string.rep
function table.concat(list, separator, first, last)
    checkList(list, first, last)
    return concat(list, separator, first, last)
end

function table.move(list, first, last, ...)
    checkList(list, first, last)
    return move(list, first, last, ...)
end

-- Nothing can also be repeated for ever.
function string.rep(text, count, separator)
    return text == "" and (separator or "") == "" and "" or rep(text, count, separator)
end

-- Lua collects by itself. To do so takes long, and is one step.
local collect = collectgarbage
function collectgarbage(option)
    return option == "count" and collect(option) or 0
end

-- Lua counts no steps in the handler of an error that comes from the counting itself, and none in finalizers.
local protect = xpcall
function xpcall(body, handler, ...)
    return protect(body, function(problem)
        return isTooLong() and problem or handler(problem)
    end, ...)
end

function _G.setmetatable(table, metatable)
    if type(metatable) == "table" and rawget(metatable, "__gc") ~= nil then
        error("finalizers are not available", 2)
    end
    return setmetatable(table, metatable)
end

-- Scripts get no access to files, programs, function internals or compiled code, which Lua does not verify.
local traceback = debug.traceback
local compile = load
function load(text, name, _, ...)
    local read = text
    if type(read) == "function" then
        text = function() -- Here, steps are counted.
            return read()
        end
    end
    return compile(text, name, "t", ...)
end
os = { clock = os.clock, date = os.date, difftime = os.difftime, time = os.time }
debug = { traceback = traceback }
io, dofile, loadfile, string.dump = nil, nil, nil, nil
for _, name in pairs { "io", "os", "debug" } do
    package.loaded[name] = _G[name]
end

local function handleError(problem)
    return traceback(tostring(problem), 2)
end

local function find(holder, key)
    return holder[key]
end

return handleError, makeMetatable, makeFunction, find, setmetatable({}, { __mode = "v" })
